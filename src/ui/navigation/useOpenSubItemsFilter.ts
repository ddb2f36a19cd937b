/*
 * Opens the filter sheet with one condition and turns what it submits into a change of the field.
 * The field is read through `getField` and changed through `onChange`, so the hook holds no copy
 * of it.
 */
import { withKnownChoices } from '@/fields/choices';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import {
  ALL_CHOICES,
  changeFilterField,
  defaultFilterModel,
  getSubItemsView,
  mapFilterAvailableFields,
} from '@/model/fields/subItems';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { ModalScreens } from '@/navigation/routes';
import { useOpenSheet } from './useOpenSheet';

/** Opens the filter of a sub-items field, which has one condition; it begins with the given column. */
export function useOpenSubItemsFilter() {
  const { t } = useTranslation();
  const openSheet = useOpenSheet();

  return (
    getField: () => FieldModel,
    slug: string,
    onChange: (change: (field: FieldModel) => FieldModel) => void | Promise<void>,
  ) => {
    const columnsOf = ({ params }: FieldModel) => mapFilterAvailableFields(params.structure ?? []);
    const getColumns = () => columnsOf(getField());
    // This starting condition is kept until the submission, where `changeFilterField` receives it
    // beside the edited one.
    const opened = defaultFilterModel(getSubItemsView(getField()), getColumns(), slug);
    openSheet(ModalScreens.filterModal, {
      getFields: getColumns,
      title: t('toolbar.filter'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      filterData: { operator: Operator.And, conditions: [opened] },
      defaultFilterValue: ALL_CHOICES,
      abilityToAddNewFilter: false,
      hasClearButton: false,
      shouldDisplayComparisons: false,
      allChoicesSelectAvailable: true,
      onSubmit: ({ conditions }) => {
        const edited = conditions[0] as FilterConditionModel | undefined;
        // The change is a function of the field as it is at that time, so edits made while the
        // sheet was open are not overwritten by older data. When the submitted list is empty,
        // `edited` is undefined and is passed on as such.
        return onChange((current) => {
          const column = columnsOf(current).find(({ slug }) => slug === edited?.field);
          return changeFilterField(current, opened, edited && withKnownChoices(edited, column));
        });
      },
    });
  };
}
