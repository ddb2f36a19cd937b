/*
 * Edits the list of date fields of a calendar, each with a colour, as a draft that is saved on
 * confirmation. The list as opened is kept untouched beside the draft, because it tells whether
 * anything changed and serves as the base when the draft is merged with what others have stored
 * meanwhile. One piece of state says which entry is being edited and which part, and that decides
 * whether the field picker or the colour picker is visible. Confirming saves first and then, for
 * an existing report of another type, switches the view to a calendar.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import { useTranslation } from '@/i18n/useTranslation';
import type { CalendarFieldModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { useParams } from '@/navigation/useParams';
import {
  addDateField,
  canAddDateField,
  createColor,
  createPlaceholder,
  getDateFields,
  getFreeDateFields,
} from '@/report-engine/calendarFields';
import { changeWindow } from '@/report-engine/useChangeReport';
import { hasField } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { AddPlusButton } from '@/ui/buttons/AddPlusButton';
import { SelectColorsPicker } from '@/ui/choices/SelectColorsPicker';
import { FieldPicker } from '@/ui/field-picker/FieldPicker';
import { ThinDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual, mergeLists } from '@/utils/lists';
import { SettingsEditor } from '../SettingsEditor';
import { useSaveOrCreate } from '../useSaveOrCreate';
import { useSwitchView } from '../useSwitchView';
import { ViewField } from './ViewField';

const useStyles = makeStyles(({ colors }) => ({
  content: { padding: 16, gap: 12 },
  helper: { color: colors.texts.mediumGray },
  add: { alignSelf: 'flex-start', paddingVertical: 8 },
}));

/** The entry that is being edited, and which part of it. */
interface Edited {
  /**
   * Position in `entries`. The slug would not do as a reference, since it is one of the parts that
   * can be replaced.
   */
  index: number;
  part: 'slug' | 'color';
}

/** Selects the date fields that a calendar shows, and creates the calendar if there is none yet. */
export const DateFieldChooseModal = observer(function DateFieldChooseModal() {
  const params = useParams('dateFieldChooseModal');
  const styles = useStyles();
  const { t } = useTranslation();
  const { reportStore } = useStores();
  const { applicationId, currentApplication, currentReport, reportId } = useCurrentSolution();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { isNew, save } = useSaveOrCreate(params);
  const switchView = useSwitchView();
  // Taken once, on the first render. A new calendar starts from an empty list, whatever the
  // current report has stored.
  const [opened] = useState((): CalendarFieldModel[] =>
    isNew ? [] : (currentReport.state.calendarFieldsWindow?.fields ?? []),
  );
  // Without stored fields the draft starts with one placeholder, so there is a row to press. It is
  // kept apart from `opened`, so the placeholder does not count as a change and does not enter the
  // base of the merge.
  const [firstEntries] = useState(() => (opened.length > 0 ? opened : [createPlaceholder()]));
  // At first this can be the very same array as `opened`. Changes must therefore build a new
  // array, as `map` and `toSpliced` do: changing it in place would alter the base and hide the
  // change.
  const [entries, setEntries] = useState(firstEntries);
  const [edited, setEdited] = useState<Edited>();

  const dateFields = getDateFields(currentApplication.structure);
  // Undefined while no picker is open, and then `editedField` finds nothing either.
  const editedEntry = edited && entries[edited.index];
  const editedField = dateFields.find(({ slug }) => slug === editedEntry?.slug);
  // Others may delete the chosen field before it is confirmed: nobody would see any records.
  const hasDates = entries.some((entry) => dateFields.some(({ slug }) => slug === entry.slug));
  // Both disables the button and selects its text, so a disabled button says that there are no
  // more fields.
  const canAdd = canAddDateField(dateFields, entries);
  const stopEditing = () => setEdited(undefined);
  // Replaces one part of the edited entry and closes the picker. The other part stays: `{ slug }`
  // keeps the colour, `{ color }` keeps the slug. It has to run while `edited` is set, otherwise
  // no index matches and the entries keep their content.
  const changeEntry = (changes: Partial<CalendarFieldModel>) => {
    setEntries(entries.map((entry, index) => (index === edited?.index ? { ...entry, ...changes } : entry)));
    stopEditing();
  };

  // A rejected save ends this function before the view is switched, and the rejection reaches the
  // editor, which then stays open with the draft.
  const confirm = async () => {
    // Compares identity, not content. Opened with stored fields and left alone, the draft is still
    // the same array and nothing is written; after the placeholder or any edit it is another
    // array, so it is saved.
    if (isNew || entries !== opened) {
      // Fields may have been deleted since they were chosen, and one valid date is enough to
      // confirm. The entries whose field is gone are dropped here instead of being stored.
      const mine = entries.filter(({ slug }) => hasField(applicationId, slug));
      // Spread before the stored window, so they only fill gaps: a window with its own `viewType`
      // keeps it, one without gets the month view.
      const defaults = { viewType: CalendarViewType.month, showRecordsList: false };
      await save(
        changeWindow('calendarFieldsWindow', ({ fields = [], ...window }) => ({
          ...defaults,
          ...window,
          fields: mergeLists(opened, mine, fields, ({ slug }) => slug),
        })),
      );
    }
    // A new calendar is created by `save`, and a report that already shows a calendar needs no
    // switch.
    if (isNew || reportStore.getReportView(reportId) === ReportView.calendar) return;
    // Opened to switch another view to a calendar.
    switchView(ReportView.calendar);
  };

  // The picker offers the entry's own field ahead of the free ones, so the present choice stays
  // available. The remove handler is passed only while there are at least two entries, so the list
  // cannot become empty.
  return (
    <SettingsEditor
      title={t('date-fields-modal.title')}
      leftButton="cancel"
      isComplete={entries.every(({ slug }) => slug !== '') && hasDates}
      hasChanges={!isEqual(entries, firstEntries)}
      onDone={confirm}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <SmallFont style={styles.helper}>{t('date-fields-modal.helper')}</SmallFont>
        {entries.map((entry, index) => (
          <ViewField
            key={entry.slug}
            dateField={entry}
            field={dateFields.find(({ slug }) => slug === entry.slug)}
            onEdit={(part) => setEdited({ index, part })}
            onRemove={entries.length > 1 ? () => setEntries(entries.toSpliced(index, 1)) : undefined}
          />
        ))}
        <ThinDivider />
        <View testID="add-new-field" style={styles.add}>
          <AddPlusButton
            hasBorder
            title={t(canAdd ? 'date-fields-modal.add-another' : 'date-fields-modal.no-more-fields')}
            disabled={!canAdd}
            primaryColor={adaptiveSolutionColor}
            handlePress={() => setEntries(addDateField(dateFields, entries))}
          />
        </View>
      </ScrollView>
      <FormSheetModal isVisible={edited?.part === 'slug'} onClose={stopEditing}>
        <FieldPicker
          headerTitle={t('date-fields-modal.type-modal.title')}
          availableFields={[...(editedField ? [editedField] : []), ...getFreeDateFields(dateFields, entries)]}
          selectedSlug={editedEntry?.slug ?? ''}
          choosesOnPress
          onCancel={stopEditing}
          onDone={(slug) => changeEntry({ slug })}
        />
      </FormSheetModal>
      <SelectColorsPicker
        isVisible={edited?.part === 'color'}
        handleClose={stopEditing}
        choice={{ value_color: editedEntry?.color.background }}
        handleColorPress={(background) => changeEntry({ color: createColor(background) })}
      />
    </SettingsEditor>
  );
});
