/*
 * Lets the user link a status field of the current table to the field being edited. The choice has
 * two stages: a tap in the sheet changes a local mark, and the buttons in its header store it
 * under 'linked_field_slug'. The dropdown shows the stored field, the rows show the mark, so the
 * two can differ while the sheet is open. Rows of status fields that other fields already link to
 * carry a hint with the names of those fields.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldType } from '@/model/fields/FieldType';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { TooltipComponent } from '@/ui/feedback/TooltipComponent';
import { InfoCircle } from '@/ui/icons/icons';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';
import { useFieldHook } from '../useFieldHook';

const TEXTS = 'field-types.assign-to';

const useStyles = makeStyles(({ colors }) => ({
  section: { marginBottom: 32 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  value: { color: colors.texts.inputText },
  placeholder: { color: colors.texts.gray },
  row: { flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1 },
  info: { marginLeft: 16 },
  empty: { margin: 32, textAlign: 'center', color: colors.texts.gray },
}));

/** The status field that tells in "My Work" how far the assigned members are. */
export const LinkedStatusSetting = observer(function LinkedStatusSetting() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const { structure } = useRecordModalData().currentApplication;
  const { fieldSlug } = useFieldHook();
  const [linkedSlug, setLinkedSlug] = useSetting('linked_field_slug', null);
  // Takes the stored slug as its first value and does not follow it later; choose sets both, which
  // brings them together again.
  const [marked, setMarked] = useState(linkedSlug);
  const [isOpen, setIsOpen] = useState(false);
  const statusFields = structure.filter(({ field_type }) => field_type === FieldType.statusfield);
  // Undefined when nothing is linked or when the stored slug matches no status field of the table;
  // the dropdown then shows its placeholder.
  const linked = statusFields.find(({ slug }) => slug === linkedSlug);
  const grey = theme.colors.icon.lightGrey;

  // Ends the selection for both header buttons: it aligns the mark, stores the slug and closes the
  // sheet.
  const choose = (slug: string | null) => {
    setMarked(slug);
    // An unchanged slug is not written again. With 's1' stored, Done on 's1' just closes the
    // sheet, while Done on 's2' stores 's2'.
    if (slug !== linkedSlug) setLinkedSlug(slug);
    setIsOpen(false);
  };
  // Joins the labels of the other fields linked to this status, such as 'Owner, Reviewer'. The
  // edited field is skipped by its slug, so it isn't reported as a conflict with itself. Without
  // others the result is an empty string, which leaves out the icon in the row.
  const getOthers = (status: string) =>
    structure
      .filter(({ slug, params }) => params.linked_field_slug === status && slug !== fieldSlug)
      .map(({ label }) => label)
      .join(', ');
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <Label mb={0}>{t(`${TEXTS}.display-my-work`)}</Label>
        <TooltipComponent hint={t(`${TEXTS}.display-my-work-hint`)}>
          <InfoCircle size={16} fill={grey} />
        </TooltipComponent>
      </View>
      <Dropdown testID="linked-status" arrowColor={color} onPress={() => setIsOpen(true)}>
        <MediumFont style={linked ? styles.value : styles.placeholder}>
          {linked?.label ?? t(`${TEXTS}.field-placeholder`)}
        </MediumFont>
      </Dropdown>
      <ChoiceSheet
        testID="linked-status-modal"
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={t(`${TEXTS}.display-my-work`)}
        header={{
          hasTopBar: true,
          leftComponent: 'clear',
          // Clearing stores null at once and closes the sheet, without waiting for Done.
          onCancel: () => choose(null),
          rightComponent: 'done',
          // Stores the mark as it stands; if no row was ever marked, it is null and the field
          // stays unlinked.
          rightComponentAction: () => choose(marked),
        }}
        isFullHeight={false}
        tabletHeight="fit"
      >
        {statusFields.length === 0 ? (
          <MediumFont style={styles.empty}>{t(`${TEXTS}.status-field-list-empty`)}</MediumFont>
        ) : null}

        {statusFields.map(({ slug, label }) => {
          const others = getOthers(slug);
          return (
            <View key={slug} style={styles.row}>
              {others ? (
                <View style={styles.info}>
                  <TooltipComponent hint={t(`${TEXTS}.field-linked-hint`, { field: others })}>
                    <InfoCircle size={16} fill={grey} />
                  </TooltipComponent>
                </View>
              ) : null}
              <View style={styles.choice}>
                <ChoiceRow
                  title={label}
                  isSelected={slug === marked}
                  color={color}
                  onPress={() => setMarked(slug)}
                />
              </View>
            </View>
          );
        })}
      </ChoiceSheet>
    </View>
  );
});
