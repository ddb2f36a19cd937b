import type { FieldParams } from '@/model/fields/FieldParams';
import { OptionPicker, type OptionPickerProps } from './OptionPicker';
import { type SettingValue, useSetting } from './useSetting';

type Props<Key extends FieldParams> = Omit<
  OptionPickerProps<SettingValue<Key>>,
  'value' | 'onChange' | 'testID'
> & {
  name: Key;
  standard: SettingValue<Key>;
  /** For settings that depend on this one. */
  onChange?: (value: SettingValue<Key>) => void;
  testID?: string;
};

/** A setting with a list of options. */
export function OptionSetting<Key extends FieldParams>({
  name,
  standard,
  onChange,
  testID = `${name}-setting`,
  ...props
}: Props<Key>) {
  const [value, setValue] = useSetting(name, standard);
  return (
    <OptionPicker
      {...props}
      testID={testID}
      value={value as never}
      options={props.options as never}
      onChange={(chosen: SettingValue<Key>) => {
        setValue(chosen);
        onChange?.(chosen);
      }}
    />
  );
}
