import { FieldActions } from '@/model/fields/FieldActions';
import { isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Actions, getFieldSort, getSubItemsView, runColumnAction } from '@/model/fields/subItems';
import { Modal } from '@/model/records/Modal';
import { ModalScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { type Change, changeStored } from '@/stores/changeStored';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { sharedField } from '@/stores/sharedApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useOpenSubItemsFilter } from '@/ui/navigation/useOpenSubItemsFilter';
import { waitForClosing } from '@/ui/sheets/waitForClosing';

/** Opens the menu of a column and runs its actions, which apply to all members immediately. */
export function useColumnActions(field: FieldModel) {
  const { applicationListStore, fieldStore } = useStores();
  const { getSortTitles } = useFieldsToDisplay();
  const openSheet = useOpenSheet();
  const openFilter = useOpenSubItemsFilter();
  const { currentApplication } = useRecordModalData();
  const applicationId = currentApplication.id;

  const thing = sharedField(applicationId, field);

  /** The menu has closed: the form shows the change at once, and takes it back when it cannot be saved. */
  const show = (change: Change<FieldModel>) =>
    changeStored(thing, change, { isShownAtOnce: true }).catch((error: unknown) => {
      if (noticeDeleted(error)) return;
      void ErrorReportingService.captureException(error, { applicationId, fieldSlug: field.slug });
    });

  const editFilter = async (slug: string) => {
    await waitForClosing();
    const getField = () => applicationListStore.getField(applicationId, field.slug) ?? field;
    openFilter(getField, slug, (change) => changeStored(thing, change));
  };

  const addColumn = async () => {
    await waitForClosing();
    fieldStore.setSubItemsStructure(field.params.structure ?? []);
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
    fieldStore.handleModal(Modal.fieldTypes);
  };

  const run = (action: Actions, slug: string) => {
    if (action === Actions.FILTER) return editFilter(slug);
    if (action === Actions.ADD_NEW_FIELD) return addColumn();
    return show((stored) => runColumnAction(stored, action, slug));
  };

  return (column: FieldModel) => {
    fieldStore.setCurrentFieldSlug(column.slug);
    fieldStore.setSubItemFieldActionId(field.slug);
    const visibleCount = field.params.visible_fields?.length ?? 0;
    openSheet(ModalScreens.subItemFieldAction, {
      isOnCreateField: false,
      removeAvailable: visibleCount > 1 && !traitsOf(column.field_type).isSystemField,
      isPart: isNestedFieldBySlug(column.slug),
      sortDirection: getFieldSort(getSubItemsView(field).sort_data, column.slug)?.direction,
      sortTitles: getSortTitles(column),
      shouldDisplayFilter: Boolean(traitsOf(column.field_type).isFilterOfSubItems),
      parentFieldName: field.label,
      targetFieldName: column.label,
      handleAction: (action: Actions) => void run(action, column.slug),
    });
  };
}
