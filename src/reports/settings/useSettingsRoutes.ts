/*
 * Connects the editors for columns, sorting, grouping and filters to the report they change.
 * Opening one hands the current settings and a callback to `openSheet`; the callback compares the
 * edit with what was shown and usually sends nothing if they are equal. Sort, group and filter
 * edits go on to their update hooks together with the earlier state, while columns are merged
 * here. The callbacks keep the settings from the render in which the editor was opened, and that
 * is the state an edit has to be compared with.
 */
import { useTranslation } from '@/i18n/useTranslation';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { useChangeReport, useIsUntouched } from '@/report-engine/useChangeReport';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { noFilter, useNewFilter } from '@/report-engine/useNewFilter';
import { useUpdateGroup } from '@/report-engine/useUpdateGroup';
import { useUpdateSort } from '@/report-engine/useUpdateSort';
import {
  availableViewControls,
  hasField,
  MAX_FILTERS_LENGTH,
  MAX_SORT_LENGTH,
} from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { mergeLists } from '@/utils/lists';
import { closeFilter, openFilter } from './filter/filterDraft';
import { getKnownRules } from './sort/sortRules';

/**
 * `as const` keeps the types 'back' and 'done', which would otherwise widen to `string`.
 */
const sheetButtons = { headerLeftButton: 'back', headerRightButton: 'done' } as const;

/**
 * Opens the editors of the current report's settings, with their parameters. Each hands over what it has shown, so that
 * only what this member changed is saved: rules on hidden fields stay in the report. Whoever removes all rules removes
 * those too.
 */
export function useSettingsRoutes() {
  const { t } = useTranslation();
  const { applicationListStore, fieldsRegistryStore, reportStore } = useStores();
  const { applicationId, currentApplication, currentReport } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const changeReport = useChangeReport();
  const isUntouched = useIsUntouched();
  const { updateReportFieldsState, updateReportFieldToDisplay } = useFieldsToDisplay();
  const { updateSort } = useUpdateSort();
  const { updateGroup } = useUpdateGroup();
  const { handleOnSubmit } = useNewFilter();
  const { state } = currentReport;
  const visibleFields = state?.fieldsWindow?.visibleFields ?? [];
  const { sort = [], customSortEnabled = false } = state?.sortWindow ?? {};
  const group = state?.groupbyWindow?.group ?? [];
  // A report without a filter gets `noFilter`, so the editor and `saveFilter` have a group to work
  // with.
  const filter = state?.filterWindow?.new_filters ?? noFilter;
  const fields = applicationListStore.sortFilterAvailableFields(applicationId);

  /** @param isOverruled whether a manual order is in effect instead: saving the rules ends it, even if they are unchanged */
  const saveRules =
    (opened: SortRuleModel[], save: typeof updateSort, isOverruled = false) =>
    async (edited: SortRuleModel[]): Promise<void> => {
      const shown = getKnownRules(opened, fields);
      // If only `secret` has a rule, `shown` is empty and so is an edit without rules. They look
      // equal, but saving must still go ahead to remove the hidden rule. The earlier state passed
      // to `save` decides what counts as removed: `shown` while rules are left, so hidden ones
      // stay, and `opened` when none are, so they go too.
      if (shown.length === 0 || isOverruled || !isUntouched(edited, shown))
        await save(edited.length > 0 ? shown : opened, edited);
    };
  const saveFilter = async (edited: FilterGroupModel) => {
    // Takes the stored filter through the draft and back before comparing, so that differences
    // which this alone makes do not count as an edit. The complete `filter` is still what
    // `handleOnSubmit` gets as the earlier state.
    const shown = closeFilter(openFilter(fields, filter, fieldsRegistryStore.fieldsRegistry));
    if (!isUntouched(edited, shown)) await handleOnSubmit(filter, edited);
  };
  const saveFields = async (edited: string[], keepsConditions: boolean) => {
    if (isUntouched(edited, visibleFields)) return;
    // Checked when saving, since a field can disappear while the sheet is open.
    const mine = edited.filter((slug) => hasField(applicationId, slug));
    const update = keepsConditions ? updateReportFieldToDisplay : updateReportFieldsState;
    reportStore.setIsLoading();
    try {
      // The merge runs inside the change, on the report passed to it, and not on the one from the
      // last render. With `a, b` opened, `a, c` chosen and `a, b, d` stored, `b` goes, `c` is
      // added and `d` stays.
      await changeReport((report) => {
        const stored = report.state.fieldsWindow?.visibleFields ?? [];
        return update(mergeLists(visibleFields, mine, stored, String), report);
      });
    } finally {
      // Also runs when saving fails; the error still reaches the editor, but the report does not
      // stay in its loading state.
      reportStore.setIsLoading(false);
    }
  };

  return {
    /** @param keepsConditions whether conditions on fields that are hidden now stay in effect */
    openFieldsToDisplay: (keepsConditions = false) =>
      openSheet(SolutionScreens.fieldToDisplay, {
        visibleFields,
        structure: currentApplication.structure,
        onDone: (edited) => saveFields(edited, keepsConditions),
      }),
    openSort: () =>
      openSheet(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.sort'),
        type: ViewControlType.Sort,
        fieldsStructure: fields,
        sortFields: sort,
        abilityToAddNewSort: true,
        hasClearButton: true,
        onSubmit: saveRules(sort, updateSort, customSortEnabled),
      }),
    // The sheet gets only the available levels, but `saveRules` needs the complete `group` to be
    // able to remove hidden ones.
    openGroup: () =>
      openSheet(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.group'),
        type: ViewControlType.Group,
        fieldsStructure: fields,
        sortFields: availableViewControls(applicationId, group),
        abilityToAddNewSort: true,
        hasClearButton: true,
        maxCountSorts: MAX_SORT_LENGTH,
        limitErrorMessage: t('group.can-add-more', { $count: MAX_SORT_LENGTH }),
        onSubmit: saveRules(group, updateGroup),
      }),
    openFilter: () =>
      openSheet(ModalScreens.filterModal, {
        ...sheetButtons,
        title: t('toolbar.filter'),
        // A function, so that the open editor can read the fields anew; the sort and group sheets
        // get a list made when they open.
        getFields: () => applicationListStore.sortFilterAvailableFields(applicationId),
        filterData: filter,
        abilityToAddNewFilter: true,
        shouldDisplayComparisons: true,
        hasClearButton: true,
        maxCountFilters: MAX_FILTERS_LENGTH,
        onSubmit: saveFilter,
      }),
  };
}
