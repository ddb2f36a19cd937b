/*
 * Returns a function that starts a filter condition for one field and opens the filter sheet with
 * it. The function reads the report's present filter when it is called, appends the condition to a
 * copy, and hands that copy to the sheet. Nothing here changes the report before the sheet
 * submits, when `handleOnSubmit` gets both the filter as it was and the edited one.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { nestedFieldAddress } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getNestedFieldType } from '@/model/fields/nestedFields';
import { getComparison } from '@/model/reports/filterForm';
import { ModalScreens } from '@/navigation/routes';
import { noFilter, useNewFilter } from '@/report-engine/useNewFilter';
import { MAX_FILTERS_LENGTH } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';

/** The address of the value that conditions compare: of a date range, its first date. */
function getFilteredSlug(field: FieldModel): string {
  // `first` is undefined for a field without nested fields, or with an empty list of them.
  const [first] = field.params.nested ?? [];
  const isRange = getNestedFieldType(field) === FieldType.daterangefield;
  // A date range with the slug `period` and a first nested field `from` gives
  // `nestedFieldAddress('period', 'from')`. A range without nested fields falls back to its own
  // slug, like any other type.
  return isRange && first ? nestedFieldAddress(field.slug, first.slug) : field.slug;
}

/** Opens the report's filter with a new condition on the field, which is stored with "Done" only. */
export function useAddFilter() {
  const { t } = useTranslation();
  const { applicationListStore, fieldsRegistryStore } = useStores();
  const { applicationId, currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const { handleOnSubmit } = useNewFilter();

  return (field: FieldModel) => {
    // Read at the call and not while rendering, so the conditions are those the report has at that
    // moment. `noFilter` stands in for a report without a filter.
    const filter = currentReport.state.filterWindow?.new_filters ?? noFilter;
    // The condition starts without a value. With two conditions in the report, the sheet opens
    // with three, this one last, while `filter` itself keeps its two because the lists are spread
    // into new ones.
    const condition = {
      field: getFilteredSlug(field),
      comparison: getComparison(field, fieldsRegistryStore.fieldsRegistry),
      value: null,
    };
    openSheet(ModalScreens.filterModal, {
      title: t('toolbar.filter'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      getFields: () => applicationListStore.sortFilterAvailableFields(applicationId),
      filterData: { ...filter, conditions: [...(filter.conditions ?? []), condition] },
      abilityToAddNewFilter: true,
      shouldDisplayComparisons: true,
      hasClearButton: true,
      maxCountFilters: MAX_FILTERS_LENGTH,
      onSubmit: (edited) => handleOnSubmit(filter, edited),
    });
  };
}
