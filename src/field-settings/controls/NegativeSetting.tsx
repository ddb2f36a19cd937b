import { Switch } from '@/ui/inputs/Switch';
import { useSetSetting, useSetting } from './useSetting';

/** Whether negative values are allowed. A change clears the default value, which may not be allowed any more. */
export function NegativeSetting({ label }: { label: string }) {
  const [isAllowed, setIsAllowed] = useSetting('allow_negative', false);
  const setSetting = useSetSetting();
  return (
    <Switch
      label={label}
      value={isAllowed}
      onChange={(isOn) => {
        setSetting('default_value', '');
        setIsAllowed(isOn);
      }}
    />
  );
}
