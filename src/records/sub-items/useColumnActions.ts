import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import {
  Actions,
  ALL_CHOICES,
  changeFilterField,
  defaultFilterModel,
  getFieldSort,
  getSubItemsView,
  mapFilterAvailableFields,
  updateDeleteField,
  updateSortField,
  updateVisibleFields,
} from '@/model/fields/subItems';
import { Modal } from '@/model/records/Modal';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { SortDirection } from '@/model/reports/SortDirection';
import { ModalScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { type Change, changeStored } from '@/stores/changeStored';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { sharedField } from '@/stores/sharedApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { delay } from '@/utils/delay';

/** Wait for the closing animation, in milliseconds, before opening the next sheet. */
const CLOSING_TIME = 300;

/** Opens the menu of a column and runs its actions, which apply to all members immediately. */
export function useColumnActions(field: FieldModel) {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const { getSortTitles } = useFieldsToDisplay();
  const openSheet = useOpenSheet();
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
    await delay(CLOSING_TIME);
    const columns = mapFilterAvailableFields(field.params.structure ?? []);
    const opened = defaultFilterModel(getSubItemsView(field), columns, slug);
    openSheet(ModalScreens.filterModal, {
      fieldStructure: columns,
      title: t('toolbar.filter'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      filterData: { operator: Operator.And, conditions: [opened] },
      defaultFilterValue: ALL_CHOICES,
      abilityToAddNewFilter: false,
      hasClearButton: false,
      shouldDisplayComparisons: false,
      allChoicesSelectAvailable: true,
      onSubmit: ({ conditions: [edited] }) =>
        changeStored(thing, (stored) =>
          changeFilterField(stored, opened, edited as FilterConditionModel | undefined),
        ),
    });
  };

  const addColumn = async () => {
    await delay(CLOSING_TIME);
    fieldStore.setSubItemsStructure(field.params.structure ?? []);
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
    fieldStore.handleModal(Modal.fieldTypes);
  };

  const run = (action: Actions, slug: string) => {
    switch (action) {
      case Actions.SORT_ASC:
        return show((stored) => updateSortField(stored, slug, SortDirection.asc));
      case Actions.SORT_DESC:
        return show((stored) => updateSortField(stored, slug, SortDirection.desc));
      case Actions.SORT_CLEAR:
        return show((stored) => updateSortField(stored, slug));
      case Actions.REMOVE_FROM_DISPLAY:
        return show((stored) => updateVisibleFields(stored, slug));
      case Actions.DELETE:
        return show((stored) => updateDeleteField(stored, slug));
      case Actions.FILTER:
        return editFilter(slug);
      case Actions.ADD_NEW_FIELD:
        return addColumn();
      default:
        return undefined;
    }
  };

  return (column: FieldModel) => {
    fieldStore.setCurrentFieldSlug(column.slug);
    fieldStore.setSubItemFieldActionId(field.slug);
    const visibleCount = field.params.visible_fields?.length ?? 0;
    openSheet(ModalScreens.subItemFieldAction, {
      isOnCreateField: false,
      removeAvailable: visibleCount > 1 && !traitsOf(column.field_type).isSystemField,
      sortDirection: getFieldSort(getSubItemsView(field).sort_data, column.slug)?.direction,
      sortTitles: getSortTitles(column),
      shouldDisplayFilter: Boolean(traitsOf(column.field_type).isFilterOfSubItems),
      parentFieldName: field.label,
      targetFieldName: column.label,
      handleAction: (action: Actions) => void run(action, column.slug),
    });
  };
}
