import type { FieldParams } from '@/model/fields/FieldParams';
import { OptionPicker, type OptionPickerProps } from './OptionPicker';
import { type SettingValue, useSetting } from './useSetting';

type Option = string | number | null;

/** The settings whose values can be options. */
type OptionKey = {
  [Key in FieldParams]: SettingValue<Key> extends Option ? Key : never;
}[FieldParams];

type Props<Key extends OptionKey> = Omit<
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
export function OptionSetting<Key extends OptionKey>({
  name,
  standard,
  onChange,
  testID = `${name}-setting`,
  ...props
}: Props<Key>) {
  const [value, setValue] = useSetting(name, standard);
  return (
    <OptionPicker<SettingValue<Key>>
      {...props}
      testID={testID}
      value={value}
      onChange={(chosen) => {
        setValue(chosen);
        onChange?.(chosen);
      }}
    />
  );
}
