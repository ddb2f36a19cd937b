import { reaction } from 'mobx';
import { useEffect } from 'react';
import { FieldService } from '@/api/FieldService';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import {
  Actions,
  ALL_CHOICES,
  defaultFilterModel,
  getFieldSort,
  getSubItemsView,
  handleAddSubItem,
  mapFilterAvailableFields,
  updateDeleteField,
  updateFilterField,
  updateSortField,
  updateVisibleFields,
} from '@/model/fields/subItems';
import { Modal } from '@/model/records/Modal';
import type { FilterConditionModel, FilterItemModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { SortDirection } from '@/model/reports/SortDirection';
import { ModalScreens } from '@/navigation/routes';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { saveFieldDefinition } from '@/stores/saveFieldDefinition';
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

  const save = (change: (stored: FieldModel) => FieldModel) =>
    saveFieldDefinition(currentApplication, field.slug, change, (changed) =>
      FieldService.changeField(applicationId, changed),
    );

  const editFilter = async (slug: string) => {
    await delay(CLOSING_TIME);
    const columns = mapFilterAvailableFields(field.params.structure ?? []);
    openSheet(ModalScreens.filterModal, {
      fieldStructure: columns,
      title: t('toolbar.filter'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      filterData: {
        operator: Operator.And,
        conditions: [defaultFilterModel(getSubItemsView(field), columns, slug)],
      },
      defaultFilterValue: ALL_CHOICES,
      abilityToAddNewFilter: false,
      hasClearButton: false,
      shouldDisplayComparisons: false,
      allChoicesSelectAvailable: true,
      onSubmit: ({ conditions }: { conditions: FilterItemModel[] }) =>
        void save((stored) => updateFilterField(stored, conditions[0] as FilterConditionModel | undefined)),
    });
  };

  const addColumn = async () => {
    await delay(CLOSING_TIME);
    fieldStore.setSubItemsStructure(field.params.structure ?? []);
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
    fieldStore.handleModal(Modal.fieldTypes);
  };

  // The sheet for a new field passes it on through this property. With two forms of the same table open, the
  // first one handles it.
  useEffect(
    () =>
      reaction(
        () => fieldStore.addSubItemField,
        () => {
          const column = fieldStore.addSubItemField;
          if (!column || fieldStore.subItemFieldActionId !== field.slug) return;
          fieldStore.setAddSubItemField(undefined);
          void save((stored) => handleAddSubItem(stored, column));
        },
      ),
    // oxlint-disable-next-line react/exhaustive-deps
    [field, fieldStore, applicationId],
  );

  const run = (action: Actions, slug: string) => {
    switch (action) {
      case Actions.SORT_ASC:
        return save((stored) => updateSortField(stored, slug, SortDirection.asc));
      case Actions.SORT_DESC:
        return save((stored) => updateSortField(stored, slug, SortDirection.desc));
      case Actions.SORT_CLEAR:
        return save((stored) => updateSortField(stored, slug));
      case Actions.REMOVE_FROM_DISPLAY:
        return save((stored) => updateVisibleFields(stored, slug));
      case Actions.DELETE:
        return save((stored) => updateDeleteField(stored, slug));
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
