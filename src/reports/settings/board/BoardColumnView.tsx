/*
 * Lets the user pick a column field and, once there is one, a swimlane field, and writes them to
 * the board's window on `Done`. The picks are a draft in local state beside a snapshot of what the
 * board had when the screen opened. On each render the draft is checked against the fields that
 * still exist, and the results, `column` and `swimlane`, are what the screen shows, compares and
 * saves. Fields are picked on a separate screen that reports back through a callback.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Modal } from '@/model/records/Modal';
import { ModalScreens } from '@/navigation/routes';
import { changeWindow, useChangeReport } from '@/report-engine/useChangeReport';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { FieldTypeModal } from '@/ui/registers/fieldParts';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { sortBy } from '@/utils/sortBy';
import { useKanban } from '../../kanban/useKanban';
import { AddFieldErrorBox } from '../AddFieldErrorBox';
import { FieldButton } from '../FieldButton';
import { SettingSection } from '../SettingSection';
import { SettingsEditor } from '../SettingsEditor';

const useStyles = makeStyles(({ accents }) => ({
  content: { padding: 16 },
  type: { color: accents.error },
}));

/** Selects the fields that divide a board into columns and swimlanes. */
export const BoardColumnView = observer(function BoardColumnView() {
  const styles = useStyles();
  const { t } = useTranslation();
  // The field type modal is mounted only while this screen has the focus, so it is not rendered
  // here when another screen, such as the field chooser, lies on top.
  const isFocused = useIsFocused();
  const openSheet = useOpenSheet();
  const changeReport = useChangeReport();
  const { getAllKanbanFields: fields, kanbanField, swimlaneField } = useKanban();
  // useState keeps the value of the first render. Later changes of the board by others do not move
  // this base, against which changes are detected and to which deleted choices fall back.
  const [opened] = useState({ column: kanbanField, swimlane: swimlaneField });
  const [chosenColumn, setColumn] = useState<FieldModel | undefined>(opened.column);
  const [chosenSwimlane, setSwimlane] = useState(opened.swimlane);

  // Others may delete a chosen field before it is confirmed: the board then keeps the one that it has.
  const isGone = (field: FieldModel | undefined) =>
    field !== undefined && !fields.some(({ slug }) => slug === field.slug);
  const column = isGone(chosenColumn) ? opened.column : chosenColumn;
  // The opened swimlane belongs to the opened column only. With another column there is nothing to
  // fall back to, so the swimlane becomes empty.
  const openedSwimlane = column === opened.column ? opened.swimlane : undefined;
  // A deleted column takes the swimlane chosen with it along. Opened with Status and Rating, then
  // changed to Assignee and Priority: if Assignee is deleted, the screen returns to Status and
  // Rating; if only Priority is deleted, it shows Assignee without a swimlane.
  const swimlane = isGone(chosenColumn) || isGone(chosenSwimlane) ? openedSwimlane : chosenSwimlane;

  // Returns the result of `changeReport` so that the editor can wait for it before closing. Only
  // what has to change is put into the result: if the stored column stays and just the swimlane is
  // replaced, `columnFieldSlug` is left out, and a column that somebody else has stored meanwhile
  // is not overwritten by this draft.
  const save = () => {
    // The fallback can be a deleted field as well, because `opened` is never refreshed. Null is
    // written then, as for no field, instead of a slug that points nowhere.
    const getSlug = (field: FieldModel | undefined) => (field && !isGone(field) ? field.slug : null);
    const hasOtherColumn = column !== opened.column;
    return changeReport(
      changeWindow('stackByWindow', ({ columnFieldSlug }) => ({
        // Until somebody chooses a column, the first suitable field is shown: "Done" confirms it.
        ...((hasOtherColumn || !columnFieldSlug) && { columnFieldSlug: getSlug(column) }),
        // A stored swimlane is not shown while it has the same field as the column: it must not come back with another column.
        ...((hasOtherColumn || swimlane !== opened.swimlane) && { swimlaneFieldSlug: getSlug(swimlane) }),
      })),
    );
  };
  // Opens the chooser for either setting. The field of the other setting is left out of the list,
  // so column and swimlane cannot be given the same field here. `emptySelection` is true for the
  // swimlane alone, since it is the optional one.
  const choose = (
    activeField: FieldModel | undefined,
    otherField: FieldModel | undefined,
    emptySelection: boolean,
    onFieldSelect: (field: FieldModel | undefined) => void,
  ) =>
    openSheet(ModalScreens.chooseField, {
      fieldList: sortBy(
        fields.filter(({ slug }) => slug !== otherField?.slug),
        ({ label }) => label,
      ),
      activeField,
      emptySelection,
      onFieldSelect,
    });
  const chooseColumn = () =>
    choose(column, swimlane, false, (field) => {
      // Both setters belong together: a swimlane is chosen for a certain column, so picking a
      // column starts again without one.
      setColumn(field);
      setSwimlane(undefined);
    });

  // The swimlane section needs a second field, because the column already takes one: with a single
  // field the column can be chosen, but the swimlane shows the box for adding fields.
  return (
    <SettingsEditor
      title={t('kanban-column.header-title')}
      hasChanges={column !== opened.column || swimlane !== opened.swimlane}
      onDone={save}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <SettingSection
          title={t('kanban-column.column-title')}
          description={t('kanban-column.column-description')}
        >
          {fields.length > 0 ? (
            <FieldButton
              testID="kanban-column-grouping"
              field={column}
              placeholder={t('kanban-column.no-selection')}
              onPress={chooseColumn}
            />
          ) : (
            <NoFieldsAvailable />
          )}
        </SettingSection>
        {column ? (
          <SettingSection
            title={t('kanban-column.swimlane-title')}
            description={t('kanban-column.swimlane-description')}
          >
            {fields.length > 1 ? (
              <FieldButton
                testID="kanban-column-swimlane"
                field={swimlane}
                placeholder={t('kanban-column.no-selection')}
                onPress={() => choose(swimlane, column, true, setSwimlane)}
              />
            ) : (
              <NoFieldsAvailable />
            )}
          </SettingSection>
        ) : null}
      </ScrollView>
      {isFocused ? <FieldTypeModal /> : null}
    </SettingsEditor>
  );
});

/**
 * Common start of the translation keys below; 'rating', for example, is looked up as
 * 'kanban-column.modals.no-fields-available.rating'.
 */
const texts = 'kanban-column.modals.no-fields-available';
/**
 * Only the lines of the message. The list does not decide which fields are offered, that comes
 * from `useKanban`, so the two have to be kept in step by hand.
 */
const fieldTypes = ['single-select', 'status', 'assigned-to', 'rating'];

const NoFieldsAvailable = observer(function NoFieldsAvailable() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  return (
    <AddFieldErrorBox
      title={t(`${texts}.title`)}
      message={t(`${texts}.subtitle`)}
      buttonText={t(`${texts}.add-button-text`)}
      onAddFieldPress={() => {
        // The action is set before the modal is requested, so that it is already in place when the
        // modal appears.
        fieldStore.setCurrentFieldAction(FieldActions.addNewField);
        fieldStore.handleModal(Modal.fieldTypes);
      }}
    >
      {fieldTypes.map((type) => (
        <SmallFont key={type} style={styles.type}>{` •  ${t(`${texts}.${type}`)}`}</SmallFont>
      ))}
    </AddFieldErrorBox>
  );
});
