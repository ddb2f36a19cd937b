/*
 * Chooses which field of a linked table a lookup shows. Data runs in a chain: the linked record
 * field gives the table, the table gives the fields on offer, and the chosen one is kept both as a
 * slug and as a whole field model. The slug tells whether there is a choice, the model feeds the
 * preview and the label. When the table changes, an effect clears the slug, and with it the
 * preview.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { TextFormat } from '../controls/DisplayFormatBox';
import { LinkedFieldSetting } from '../controls/LinkedFieldSetting';
import { OptionPicker } from '../controls/OptionPicker';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Hint } from '../controls/SettingTexts';
import { toOption } from '../controls/toOption';
import { useLinkedRecordFields } from '../controls/useLinkedRecordFields';
import { useLinkedTable } from '../controls/useLinkedTable';
import { useSetting } from '../controls/useSetting';
import { LookupPreview } from './LookupPreview';

const TEXTS = 'field-types.lookup.settings';

/**
 * Leaves out hidden fields, types whose traits rule out a lookup, and addresses. Without a table
 * the list is empty.
 */
function getLookupFields(application: ApplicationModel | undefined): FieldModel[] {
  return (application?.structure ?? []).filter(
    ({ field_type: type, params }) =>
      !params?.hidden && !traitsOf(type).cannotBeLookedUp && type !== FieldType.addressfield,
  );
}

export const LookupSettings = observer(function LookupSettings() {
  const { t } = useTranslation();
  const linkedFields = useLinkedRecordFields();
  // Defaults to the first linked record field, or to an empty slug if there is none; linked and
  // tableId are then undefined.
  const [linkedSlug] = useSetting('linked_field', linkedFields[0]?.slug ?? '');
  const linked = linkedFields.find(({ slug }) => slug === linkedSlug);
  const tableId = linked?.params.linked_application;
  const fields = getLookupFields(useLinkedTable(tableId));
  // Boolean serves as the check: null and an empty slug are invalid.
  const [selected, setSelected] = useSetting('field_selection', null as string | null, Boolean);
  // Starts as null despite its type, which is why the code below asks selected first and reads the
  // label with a question mark.
  const [target, setTarget] = useSetting('target_field_structure', null as unknown as FieldModel, Boolean);

  // The fields of another table must be chosen anew. Without a choice, Save is disabled from the start.
  const lastTable = useRef(tableId);
  useEffect(() => {
    // On the first run the ref equals tableId, so a stored choice survives. Going from table 't1'
    // to 't2' finds 't1' in the ref and clears the choice.
    if (!selected || lastTable.current !== tableId) setSelected(null);
    // Has to follow the comparison; set before it, the ref would match and a change of table would
    // go unnoticed.
    lastTable.current = tableId;
  }, [selected, tableId, setSelected]);

  return (
    <SettingsWrapper>
      <LookupPreview field={selected ? target : null} />
      <LinkedFieldSetting
        title={t(`${TEXTS}.linked-record-field-title`)}
        hint={t(`${TEXTS}.linked-record-description`)}
      />
      <OptionPicker
        testID="lookup-dropdown"
        deletable="field_selection"
        value={selected}
        title={t(`${TEXTS}.lookup-field-title`)}
        listTitle={t(`${TEXTS}.lookup--fields-modal-title`)}
        isSearchable
        preview={<TextFormat>{selected ? target?.label : t(`${TEXTS}.default-lookup-item-text`)}</TextFormat>}
        options={fields.map(toOption)}
        onChange={(slug) => {
          const field = fields.find((candidate) => candidate.slug === slug);
          // An unknown slug changes nothing, so slug and model can't come to describe different
          // fields here.
          if (!field) return;
          setTarget(field);
          setSelected(slug);
        }}
      />
      {linked ? (
        <Hint style={{ marginTop: -20, marginBottom: 32 }}>
          {t(`${TEXTS}.lookup-field-description`, { $fieldName: linked.label })}
        </Hint>
      ) : null}
    </SettingsWrapper>
  );
});
