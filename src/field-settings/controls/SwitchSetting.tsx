/*
 * Binds one setting to a switch, with the value kept in the sheet's form.
 */
import type { FieldParams } from '@/model/fields/FieldParams';
import { Switch } from '@/ui/inputs/Switch';
import { useSetting } from './useSetting';

/**
 * `standard` counts for new fields. A stored field without the setting shows what
 * `getMissingSettings` says, or else off, even if `standard` is true.
 */
type Props = { name: FieldParams; label: string; standard?: boolean };

export function SwitchSetting({ name, label, standard = false }: Props) {
  const [isOn, setIsOn] = useSetting(name, standard);
  return <Switch label={label} value={Boolean(isOn)} onChange={setIsOn} />;
}
