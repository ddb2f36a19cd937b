/*
 * Lets the user choose among the linked-record fields of the current table, and stores the slug in
 * `linked_field`. `OptionSetting` does the reading and writing; this component reads the same
 * setting once more, only to find out whether its slug still belongs to one of the fields. If it
 * doesn't, a text saying that there is no field replaces the sample.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TextFormat } from './DisplayFormatBox';
import { OptionSetting } from './OptionSetting';
import { Hint } from './SettingTexts';
import { useLinkedRecordFields } from './useLinkedRecordFields';
import { useSetting } from './useSetting';

type Props = { title: string; hint: string; onChange?: (slug: string) => void };

/** The linked-record field whose records the field summarizes. */
export const LinkedFieldSetting = observer(function LinkedFieldSetting({ title, hint, onChange }: Props) {
  const { t } = useTranslation();
  const fields = useLinkedRecordFields();
  // The first linked-record field is preselected. A table without such fields gives an empty slug,
  // which matches no option.
  const standard = fields[0]?.slug ?? '';
  // The key and the standard must be the same as those given to `OptionSetting` below, since both
  // uses register the same form value.
  const [slug] = useSetting('linked_field', standard);
  // Also true for an empty list, because `some` finds nothing there.
  const isMissing = !fields.some((field) => field.slug === slug);
  return (
    <View>
      <OptionSetting
        testID="linked-record-dropdown"
        name="linked_field"
        deletable="linked_field"
        standard={standard}
        title={title}
        listTitle={t('field-types.count.settings.picker-title')}
        isSearchable
        preview={isMissing ? <TextFormat>{t('field-types.count.settings.no-field')}</TextFormat> : undefined}
        options={fields.map((field) => ({ value: field.slug, label: field.label }))}
        onChange={(chosen) => onChange?.(chosen ?? '')}
      />
      <Hint style={{ marginTop: -20, marginBottom: 32 }}>{hint}</Hint>
    </View>
  );
});
