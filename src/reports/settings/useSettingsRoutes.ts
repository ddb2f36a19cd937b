import { useTranslation } from '@/i18n/useTranslation';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { removeFieldSlugFromReport } from '@/model/reports/removeFieldSlugFromReport';
import type { ReportState } from '@/model/reports/ReportModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { changedWindows } from '@/report-engine/changedWindows';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { noFilter, useNewFilter } from '@/report-engine/useNewFilter';
import { useSaveWindows } from '@/report-engine/useSaveWindows';
import { useUpdateGroup } from '@/report-engine/useUpdateGroup';
import { useUpdateSort } from '@/report-engine/useUpdateSort';
import { availableViewControls, MAX_FILTERS_LENGTH, MAX_SORT_LENGTH } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { isEqual, mergeLists } from '@/utils/lists';
import { closeFilter, openFilter } from './filter/filterDraft';
import { getKnownRules } from './sort/sortRules';

const sheetButtons = { headerLeftButton: 'back', headerRightButton: 'done' } as const;

/** Opens the editors of the current report's settings, with their parameters. */
export function useSettingsRoutes() {
  const { t } = useTranslation();
  const { applicationListStore, fieldsRegistryStore, reportStore } = useStores();
  const { applicationId, currentApplication, currentReport, solutionId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const saveWindows = useSaveWindows();
  const { updateReportFieldToDisplay } = useFieldsToDisplay();
  const { updateSort } = useUpdateSort();
  const { updateGroup } = useUpdateGroup();
  const { handleOnSubmit } = useNewFilter();
  const { storeFiltersSnapshot } = useFilterSwitch();
  const { state } = currentReport;
  const visibleFields = state?.fieldsWindow?.visibleFields ?? [];
  const sort = state?.sortWindow?.sort ?? [];
  const group = state?.groupbyWindow?.group ?? [];
  const filter = state?.filterWindow?.new_filters ?? noFilter;
  const fields = applicationListStore.sortFilterAvailableFields(applicationId);

  // Other members may have changed the same setting while the editor was open: save only what this member changed.
  const saveRules =
    (
      opened: SortRuleModel[],
      getStored: (state: ReportState) => SortRuleModel[] | undefined,
      save: (rules: SortRuleModel[]) => void,
    ) =>
    (rules: SortRuleModel[]) => {
      const known = getKnownRules(opened, fields);
      if (known.length > 0 && isEqual(rules, known)) return;
      const stored = getStored(reportStore.getCurrentReport(currentReport.id).state) ?? [];
      const merged = mergeLists(opened, rules, stored, ({ field }) => field);
      if (!isEqual(merged, stored)) save(merged);
    };
  const saveFilter = (opened: FilterGroupModel) => (filter: FilterGroupModel) => {
    const untouched = closeFilter(openFilter(fields, opened, fieldsRegistryStore.fieldsRegistry));
    if (isEqual(filter, untouched)) return;
    handleOnSubmit(opened, filter);
  };

  const saveFields = async (mine: string[], keepsConditions: boolean) => {
    const report = reportStore.getCurrentReport(currentReport.id);
    const stored = report.state.fieldsWindow?.visibleFields ?? [];
    const shown = mergeLists(visibleFields, mine, stored, (slug) => slug);
    const changed = keepsConditions
      ? updateReportFieldToDisplay(shown)
      : removeFieldSlugFromReport(shown, report);
    const windows = changedWindows(report, changed);
    if (Object.keys(windows).length === 0) return;
    reportStore.setIsLoading();
    try {
      // Save first: otherwise records would be shown without the values of the new fields. The editor stays open when
      // this fails.
      await saveWindows(windows);
    } finally {
      reportStore.setIsLoading(false);
    }
  };

  // The report requests the missing records when the editor closes.
  const edit = (openEditor: () => void) => () => {
    storeFiltersSnapshot(solutionId, currentReport.id);
    openEditor();
  };

  return {
    /** @param keepsConditions whether conditions on fields that are hidden now stay in effect */
    openFieldsToDisplay: (keepsConditions = false) =>
      edit(() =>
        openSheet(SolutionScreens.fieldToDisplay, {
          visibleFields,
          structure: currentApplication.structure,
          onDone: (fields) => saveFields(fields, keepsConditions),
        }),
      )(),
    openSort: edit(() =>
      openSheet(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.sort'),
        type: ViewControlType.Sort,
        fieldsStructure: fields,
        sortFields: sort,
        abilityToAddNewSort: true,
        hasClearButton: true,
        onSubmit: saveRules(sort, ({ sortWindow }) => sortWindow?.sort, updateSort),
      }),
    ),
    openGroup: edit(() =>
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
        onSubmit: saveRules(
          group,
          ({ groupbyWindow }) => groupbyWindow?.group,
          (rules) => updateGroup(rules.slice(0, MAX_SORT_LENGTH)),
        ),
      }),
    ),
    openFilter: edit(() =>
      openSheet(ModalScreens.filterModal, {
        ...sheetButtons,
        title: t('toolbar.filter'),
        fieldStructure: fields,
        filterData: filter,
        abilityToAddNewFilter: true,
        shouldDisplayComparisons: true,
        hasClearButton: true,
        maxCountFilters: MAX_FILTERS_LENGTH,
        onSubmit: saveFilter(filter),
      }),
    ),
  };
}
