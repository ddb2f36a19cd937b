/*
 * Lets the user set up a field that sums up values from linked records. Control runs in one
 * direction: the linked record field gives a table, the table gives the fields that can be rolled
 * up, and one of these is stored together with a function. The pick is stored twice, as a slug in
 * field_selection for the picker and as the whole field model in rollup_field. The slug is cleared
 * on mount and with each change of table, so a pick belongs to the table on screen.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { makeStyles } from '@/ui/theme/makeStyles';
import { TextFormat } from '../controls/DisplayFormatBox';
import { LinkedFieldSetting } from '../controls/LinkedFieldSetting';
import { OptionPicker } from '../controls/OptionPicker';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Hint } from '../controls/SettingTexts';
import { toOption } from '../controls/toOption';
import { useLinkedRecordFields } from '../controls/useLinkedRecordFields';
import { useLinkedTable } from '../controls/useLinkedTable';
import { useSetting } from '../controls/useSetting';

/**
 * Prefix of the translation keys that this component builds.
 */
const TEXTS = 'field-types.rollup.settings';
/**
 * Each entry is both the stored value and a part of its translation keys: 'max' reads
 * functions.max.title and functions.max.description. The picker below has 'sum' as its standard,
 * so that entry has to stay.
 */
const functions = ['average', 'min', 'max', 'range', 'sum'];

/**
 * The negative top margin pulls a hint 20 closer to the control above it.
 */
const useStyles = makeStyles(({ accents }) => ({
  hint: { marginTop: -20, marginBottom: 32 },
  error: { color: accents.error },
}));

/** Formulas count as the type of their result. Lookups have a list of values, which no function can sum up. */
const getNumberType = (field: FieldModel) =>
  field.field_type === FieldType.formulafield ? defineTargetFieldType(field) : field.field_type;

/** The fields of a table that can be rolled up. */
export function linkedApplicationFields(application: ApplicationModel | undefined): FieldModel[] {
  // An undefined application gives an empty list, just like a table without a suitable field, so
  // callers need no case of their own for it.
  return (application?.structure ?? []).filter(
    (field) => !field.params?.hidden && traitsOf(getNumberType(field)).canBeRolledUp,
  );
}

export const RollupFieldSettings = observer(function RollupFieldSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  const linkedFields = useLinkedRecordFields();
  const [linkedSlug] = useSetting('linked_field', linkedFields[0]?.slug ?? '');
  // Stays undefined when no linked field has the stored slug. Then tableId is undefined as well,
  // and the hook below is still called, since hooks must run in the same order on each render.
  const linked = linkedFields.find(({ slug }) => slug === linkedSlug);
  const tableId = linked?.params.linked_application;
  const fields = linkedApplicationFields(useLinkedTable(tableId));
  // Boolean is the check here: null does not pass, so a field has to be picked.
  const [selected, setSelected] = useSetting('field_selection', null as string | null, Boolean);
  // The picker works with the slug alone, so just the setter is needed here.
  const [, setRollupField] = useSetting('rollup_field', null as FieldModel | null, Boolean);
  // Guards against a slug that the current table does not offer. The picker then shows the hint
  // text as its preview.
  const isChosen = fields.some(({ slug }) => slug === selected);

  // Also for a stored field: what it sums up is always chosen deliberately.
  useEffect(() => setSelected(null), [tableId, setSelected]);

  return (
    <SettingsWrapper>
      <LinkedFieldSetting
        title={t(`${TEXTS}.linked-record-field.title`)}
        hint={t(`${TEXTS}.linked-record-field.description`)}
      />
      <OptionPicker
        testID="rollup-field"
        deletable="field_selection"
        value={selected}
        title={t(`${TEXTS}.rollup-field.title`)}
        listTitle={t(`${TEXTS}.rollup-field.modal-title`)}
        isSearchable
        disabled={fields.length === 0}
        preview={
          isChosen ? undefined : <TextFormat>{t(`${TEXTS}.rollup-field.rollup-field-hint`)}</TextFormat>
        }
        options={fields.map(toOption)}
        onChange={(slug) => {
          setSelected(slug);
          // Stores the model that belongs to the slug, so the two settings change together. A slug
          // without a match gives null, which the check above does not let through.
          setRollupField(fields.find((field) => field.slug === slug) ?? null);
        }}
      />
      <Hint style={[styles.hint, fields.length === 0 && styles.error]}>
        {fields.length === 0
          ? t(`${TEXTS}.rollup-field.error-message`)
          : t(`${TEXTS}.rollup-field.description`, { $application: linked?.label })}
      </Hint>
      <OptionSetting
        testID="rollup-function"
        name="function"
        standard="sum"
        title={t(`${TEXTS}.rollup-function.title`)}
        listTitle={t(`${TEXTS}.rollup-function.modal-title`)}
        options={functions.map((value) => ({
          value,
          label: t(`${TEXTS}.rollup-function.functions.${value}.title`),
          description: t(`${TEXTS}.rollup-function.functions.${value}.description`),
        }))}
      />
      <Hint style={styles.hint}>{t(`${TEXTS}.rollup-function.description`)}</Hint>
    </SettingsWrapper>
  );
});
