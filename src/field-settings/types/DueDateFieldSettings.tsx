/*
 * Edits how a due date is shown and which status field it is linked to. The status fields of the
 * current application are the options, and the choice marked as complete is named beside each.
 * Without any status field, a new link cannot be valid, and the same message serves as the error
 * of the setting and as the text on the screen.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getDateDisplayFormats } from '@/fields/dates/getDateDisplayFormats';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { CircleCheckmarkIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSetting } from '../controls/useSetting';

const useStyles = makeStyles(() => ({
  sample: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  error: { marginBottom: 32 },
}));

/**
 * Returns the first choice marked as complete, or undefined when the field has no choices or none
 * of them is marked.
 */
const completeChoiceOf = ({ params }: FieldModel) =>
  params.choices?.find(({ is_complete: isComplete }) => isComplete);

export const DueDateFieldSettings = observer(function DueDateFieldSettings() {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { t } = useTranslation();
  const { fieldsRegistryStore, userPreferencesStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const statusFields = currentApplication.structure.filter(
    ({ field_type: type }) => type === FieldType.statusfield,
  );
  // Empty when the application has no status field. It is the standard both for the check and for
  // the picker below, and the two have to agree on which field is linked by default.
  const firstSlug = statusFields[0]?.slug ?? '';
  // The check accepts any slug that is not empty, without looking for its field. An empty slug
  // passes only while there is a status field to choose, and otherwise gives this message.
  const missing = t('field-types.due-date.required-status-field');
  // A stored field without a status can still be renamed.
  const [linkedSlug] = useSetting(
    'linked_field',
    firstSlug,
    (slug) => Boolean(slug) || statusFields.length > 0 || missing,
  );
  // A slug that belongs to none of the current status fields gives undefined here.
  const linked = statusFields.find(({ slug }) => slug === linkedSlug);
  // Finding the field is not enough: it also needs a choice that means complete. If either is
  // absent, the picker shows the text for "no field" in place of its usual preview, though the
  // status fields stay available as options.
  const isLinked = linked !== undefined && completeChoiceOf(linked) !== undefined;
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="due-date-display-format"
        name="display_format"
        standard={fieldsRegistryStore.fieldsRegistry.duedatefield?.params?.display_format ?? 'standard'}
        options={getDateDisplayFormats(userPreferencesStore.selectedLocale).map(({ slug, title, value }) => ({
          value: slug,
          label: title,
          sample: (
            <View style={styles.sample}>
              <CircleCheckmarkIcon size={20} fill={adaptiveSolutionColor} />
              <TextFormat>{value}</TextFormat>
            </View>
          ),
        }))}
      />
      <OptionSetting
        testID="linked-status-dropdown"
        name="linked_field"
        deletable="linked_field"
        standard={firstSlug}
        title={t('field-types.due-date.linked-field')}
        listTitle={t('field-types.due-date.status-modal-title')}
        preview={isLinked ? undefined : <TextFormat>{t('field-types.due-date.no-field')}</TextFormat>}
        options={statusFields.map((field) => ({
          value: field.slug,
          label: `${field.label}: ${completeChoiceOf(field)?.label ?? ''}`,
        }))}
      />
      {statusFields.length > 0 ? null : (
        <ErrorText Font={SmallFont} style={styles.error}>
          {missing}
        </ErrorText>
      )}
      <RequiredSetting />
    </SettingsWrapper>
  );
});
