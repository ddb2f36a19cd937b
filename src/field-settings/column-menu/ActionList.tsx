/*
 * Renders the entries of a column's menu in two groups: one changes the report, the other the
 * table's fields and appears only with permission to edit the solution. Sorting is written at the
 * press, while grouping is merely passed to the parent, which holds the choice until the menu is
 * finished. Entries that lead to another sheet close the menu, wait until it has closed and then
 * open the next one. Duplicating and deleting instead start while the menu is still open.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { hasReachedFieldsLimit } from '@/fields/fieldLimits';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import { isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Modal } from '@/model/records/Modal';
import { isFieldAvailable } from '@/model/reports/filterFields';
import { SortDirection } from '@/model/reports/SortDirection';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { hasSortRule, onChangeSortWindow } from '@/report-engine/sortWindow';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useGroup } from '@/report-engine/useGroup';
import { useUpdateWindow } from '@/report-engine/useUpdateWindow';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { ComingSoonBadge } from '@/ui/feedback/ComingSoonBadge';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import {
  AddFilterIcon,
  ArrowDownIcon,
  ArrowUpIcon,
  DuplicateIcon,
  GroupIcon,
  MinusCircleIcon,
  PlusCircleIcon,
  RemoveIcon,
  SettingIcon,
  UngroupIcon,
} from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { RoundBox } from '@/ui/lists/RoundBox';
import { useModifyField } from '@/ui/navigation/useModifyField';
import { waitForClosing } from '@/ui/sheets/waitForClosing';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEmpty } from '@/utils/isEmpty';
import { DuplicateFieldModal } from '../duplicate-field/DuplicateFieldModal';
import { useAskToDelete } from '../useAskToDelete';
import { useAddFilter } from './useAddFilter';

const useStyles = makeStyles(() => ({
  rows: { paddingHorizontal: 16, paddingVertical: 8 },
  divider: { marginVertical: 8 },
}));

type Props = {
  field: FieldModel;
  /** Whether this member wants to group by the field; undefined until they have chosen. */
  isGrouped: boolean | undefined;
  /**
   * Gets true or false for a wish that differs from the report's grouping, and undefined when the
   * wish is taken back. For an ungrouped field the first press sends true and the second
   * undefined, so nothing is left to save.
   */
  onGroup: (isGrouped: boolean | undefined) => void;
  onClose: () => void;
};

/**
 * Both groups get the same props. The list handles taps while the keyboard is open, so an entry
 * reacts to the first press instead of the keyboard merely closing.
 */
export const ActionList = observer(function ActionList(props: Props) {
  const styles = useStyles();
  const { permissions } = useWorkspacePermissions();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
      <ReportActions {...props} />
      {permissions.canEditSolution ? (
        <>
          <ThinDivider style={styles.divider} />
          <FieldSettingsActions {...props} />
        </>
      ) : null}
    </ScrollView>
  );
});

/** What the menu changes in the report. */
const ReportActions = observer(function ReportActions({ field, isGrouped, onGroup, onClose }: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { fieldsRegistryStore } = useStores();
  const { getSortTitles, removeField } = useFieldsToDisplay();
  const updateWindow = useUpdateWindow();
  const addFilter = useAddFilter();
  const { maxCount, selected } = useGroup();

  // What the report has now, as opposed to what the member wants in this menu.
  const isInGroups = selected.some((level) => level.field?.slug === field.slug);
  // The member's choice wins over the report. The nullish operator matters here: a choice of false
  // must hide a grouping that the report still has.
  const isShownGrouped = isGrouped ?? isInGroups;
  // This field's own level is not counted against the limit. With three levels allowed and three
  // selected, one of them this field, two others remain and the field may still be grouped.
  const otherGroups = selected.length - Number(isInGroups);
  // The limit matters for adding a level only: the entry stays enabled for a field shown as
  // grouped, since ungrouping needs no free level.
  const canGroup = isFieldAvailable(field, ViewControlType.Group) && otherGroups < maxCount;
  const canSort = isFieldAvailable(field, ViewControlType.Sort);
  // A condition starts with the first comparison of its field type.
  const canFilter =
    isFieldAvailable(field, ViewControlType.Filter) && !isEmpty(fieldsRegistryStore.fieldsRegistry);
  const sortTitles = getSortTitles(field);

  // Pressing an active direction takes its rule away, pressing an inactive one sets it. The update
  // gets a function of the window, so the decision is made on the window it is given, not on the
  // one last rendered.
  const toggleSort = (direction: SortDirection) => {
    const rule = { field: field.slug, direction };
    // The state the member saw when pressing. If it was inactive but the window has the rule by
    // now, the comparison fails and the window is returned unchanged; toggling regardless would
    // undo the other member's sort.
    const { isActive } = sortTitles[direction];
    // Only where the rule is still as the member has seen it: somebody else may have pressed the same.
    void updateWindow('sortWindow', (window) =>
      hasSortRule(window, rule) === isActive ? onChangeSortWindow(window, rule) : window,
    );
  };
  // Draws the entry of one direction. Its title and active state come from the same sortTitles
  // entry that toggleSort reads, so the press acts on what is displayed.
  const renderSort = (direction: SortDirection, Icon: typeof ArrowUpIcon) => (
    <ActionListItem
      testID={`column-sort-${direction}`}
      isDisabled={!canSort}
      isPressed={sortTitles[direction].isActive}
      item={{
        title: sortTitles[direction].title,
        icon: <Icon fill={color} />,
        onPress: () => toggleSort(direction),
      }}
      rightComponent={sortTitles[direction].isActive ? <RoundBox selected color={color} /> : null}
    />
  );
  // The filter opens by navigation, so the menu has to be gone first; the await keeps the two
  // sheets from overlapping.
  const startFilter = async () => {
    onClose();
    await waitForClosing();
    addFilter(field);
  };
  // Closes without waiting, since no other sheet follows. The removal goes on after the menu has
  // closed, and its failure is handed to noticeDeleted rather than left as an unhandled rejection.
  const hide = () => {
    onClose();
    removeField(field.slug).catch(noticeDeleted);
  };
  return (
    <>
      {renderSort(SortDirection.asc, ArrowDownIcon)}
      {renderSort(SortDirection.desc, ArrowUpIcon)}
      <ActionListItem
        testID="column-add-filter"
        isDisabled={!canFilter}
        item={{
          title: t('solutions.fields.add-filter'),
          touchLabel: 'AddFilterButton',
          icon: <AddFilterIcon fill={color} />,
          onPress: () => void startFilter(),
        }}
        rightComponent={canFilter ? <ArrowRight /> : null}
      />
      <ActionListItem
        testID="column-group"
        isDisabled={!isShownGrouped && !canGroup}
        item={{
          title: t(`solutions.fields.${isShownGrouped ? 'ungroup' : 'group'}-by-this-field`),
          touchLabel: 'GroupByFieldButton',
          icon: isShownGrouped ? <UngroupIcon fill={color} /> : <GroupIcon fill={color} />,
          // A second press takes the choice back.
          onPress: () => onGroup(isShownGrouped === isInGroups ? !isShownGrouped : undefined),
        }}
      />
      <ActionListItem
        testID="column-hide"
        item={{
          title: t('solutions.fields.remove-from-display'),
          touchLabel: 'RemoveFieldFromDisplayButton',
          icon: <MinusCircleIcon fill={color} />,
          onPress: hide,
        }}
      />
    </>
  );
});

/** What the menu changes in the table. */
const FieldSettingsActions = observer(function FieldSettingsActions({ field, onClose }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const { fieldStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const modifyField = useModifyField();
  const askToDelete = useAskToDelete();
  // Kept here and not in a store, because the duplicate dialog is rendered inside this menu and
  // lives no longer than it.
  const [isDuplicating, setIsDuplicating] = useState(false);
  // A trait that is not set counts as false. A type without any of them can therefore be
  // duplicated and deleted, but its settings cannot be modified.
  const { cannotDuplicate = false, isModifiable = false, isSystemField = false } = traitsOf(field.field_type);
  // For a nested field the entries to modify, duplicate and delete are left out, and the dialog
  // for duplicating with them. Adding a field to the right remains.
  const isPart = isNestedFieldBySlug(field.slug);
  const { error } = theme.colors.main;

  // Same order as for the filter: close, wait, then open the field's settings. The field is the
  // one from the render in which the entry was pressed, so closing the menu does not change it.
  const modify = async () => {
    onClose();
    await waitForClosing();
    modifyField(field);
  };
  // The sheet of field types is opened through the store. Both settings are made before
  // handleModal, so that they are in place when the sheet appears: the new field goes beside the
  // current one, and the action is adding, not editing.
  const addToTheRight = async () => {
    onClose();
    await waitForClosing();
    fieldStore.setShouldAddPrevSiblingSlug(true);
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
    fieldStore.handleModal(Modal.fieldTypes);
  };
  return (
    <>
      {isPart ? null : (
        <>
          <ActionListItem
            testID="column-modify"
            isDisabled={!isModifiable}
            comingSoon={!isModifiable}
            item={{
              title: t('solutions.fields.modify-field-settings'),
              touchLabel: 'ModifyFieldButton',
              icon: <SettingIcon fill={isModifiable ? color : theme.colors.texts.disabledText} />,
              onPress: () => void modify(),
            }}
            rightComponent={isModifiable ? <ArrowRight /> : <ComingSoonBadge />}
          />
          <ActionListItem
            testID="column-duplicate"
            isDisabled={cannotDuplicate || hasReachedFieldsLimit(field.field_type, currentApplication.id)}
            item={{
              title: t('solutions.fields.duplicate-field'),
              touchLabel: 'DuplicateFieldButton',
              icon: <DuplicateIcon fill={color} />,
              // Opens the dialog over the menu, which stays open underneath; cancelling leads back
              // to it.
              onPress: () => setIsDuplicating(true),
            }}
          />
        </>
      )}
      <ActionListItem
        testID="column-add-right"
        item={{
          title: t('solutions.fields.add-field-to-the-right'),
          touchLabel: 'AddFieldRightButton',
          icon: <PlusCircleIcon fill={color} />,
          onPress: () => void addToTheRight(),
        }}
        rightComponent={<ArrowRight />}
      />
      {isPart ? null : (
        <>
          <ThinDivider style={styles.divider} />
          <ActionListItem
            testID="column-delete"
            isDisabled={isSystemField}
            item={{
              title: t('solutions.fields.delete-field'),
              touchLabel: 'DeleteFieldButton',
              icon: <RemoveIcon fill={isSystemField ? theme.colors.texts.disabledText : error} />,
              activeColor: isSystemField ? undefined : error,
              // The menu is not closed by the press but by the callback after deletion, so a
              // member who decides against deleting still has it.
              onPress: () => askToDelete(field.slug, { onDeleted: onClose }),
            }}
          />
          <DuplicateFieldModal
            isVisible={isDuplicating}
            field={field}
            onCancel={() => setIsDuplicating(false)}
            onDone={() => {
              // The dialog is hidden before the menu that contains it is closed. Cancelling does
              // the first step alone.
              setIsDuplicating(false);
              onClose();
            }}
          />
        </>
      )}
    </>
  );
});
