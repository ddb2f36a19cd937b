import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldParams } from '@/model/fields/FieldParams';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DisplayFormatBox, TextFormat } from './DisplayFormatBox';
import { type SettingValue, useSetting } from './useSetting';

export interface SettingOption<Value> {
  value: Value;
  label: string;
  /** How values look with this option; the label stands in for it. */
  sample?: ReactNode;
}

type Props<Key extends FieldParams> = {
  name: Key;
  standard: SettingValue<Key>;
  options: readonly SettingOption<SettingValue<Key>>[];
  /** Above the present choice; "Display Format" unless given. */
  title?: string;
  /** Of the list; "Choose Format" unless given. */
  listTitle?: string;
  /** Shown in place of the chosen option's sample. */
  preview?: ReactNode;
  /** Called with another choice than before, for settings that depend on this one. */
  onChange?: (value: SettingValue<Key>) => void;
  testID?: string;
};

const styles = StyleSheet.create({ dropdown: { flex: 1 } });

/** Shows the chosen option, and opens the list of all. */
export const OptionSetting = observer(function OptionSetting<Key extends FieldParams>({
  name,
  standard,
  options,
  title,
  listTitle,
  preview,
  onChange,
  testID = `${name}-setting`,
}: Props<Key>) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [value, setValue] = useSetting(name, standard);
  const [isOpen, setIsOpen] = useState(false);
  const chosen = options.find((option) => option.value === value);

  const choose = (option: SettingValue<Key>) => {
    setIsOpen(false);
    if (option === value) return;
    setValue(option);
    onChange?.(option);
  };
  return (
    <>
      <DisplayFormatBox fullWidth label={title}>
        <Dropdown
          testID={testID}
          accessibilityLabel={`${title ?? t('display-format.title')}, ${chosen?.label ?? ''}`}
          arrowColor={color}
          onPress={() => setIsOpen(true)}
          style={styles.dropdown}
        >
          {preview ?? chosen?.sample ?? <TextFormat>{chosen?.label}</TextFormat>}
        </Dropdown>
      </DisplayFormatBox>
      <ChoiceSheet
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={listTitle ?? t('choose-format.title')}
        header={{ hasTopBar: true, leftComponent: 'none' }}
        isFullHeight={false}
        tabletHeight="fit"
      >
        <ScrollView role="radiogroup">
          {options.map((option) => (
            <ChoiceRow
              key={String(option.value)}
              title={option.label}
              sample={option.sample}
              isSelected={option === chosen}
              color={color}
              onPress={() => choose(option.value)}
            />
          ))}
        </ScrollView>
      </ChoiceSheet>
    </>
  );
});
