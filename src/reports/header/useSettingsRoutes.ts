import { useTranslation } from '@/i18n/useTranslation';
import { removeFieldSlugFromReport } from '@/model/reports/removeFieldSlugFromReport';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { useReport } from '@/report-engine/useReport';
import { availableViewControls, MAX_FILTERS_LENGTH, MAX_SORT_LENGTH } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useNewFilter } from '../settings/useNewFilter';
import { useUpdateGroup } from '../settings/useUpdateGroup';
import { useUpdateSort } from '../settings/useUpdateSort';

const sheetButtons = { headerLeftButton: 'back', headerRightButton: 'done' } as const;

/** Opens the editors of the current report's settings, with their parameters. Call it inside `observer`. */
export function useSettingsRoutes() {
  const { t } = useTranslation();
  const { applicationListStore, reportStore } = useStores();
  const { applicationId, currentApplication, currentReport, plenxContext, solutionId } = useCurrentSolution();
  const { upsertReport } = useReport();
  const { updateSort } = useUpdateSort();
  const { updateGroup } = useUpdateGroup();
  const { handleOnSubmit } = useNewFilter();
  const { requestRecordsForReportSwitch, storeFiltersSnapshot } = useFilterSwitch();
  const { state } = currentReport;
  const fields = applicationListStore.sortFilterAvailableFields(applicationId);

  const updateFields = async (visibleFields: string[]) => {
    const { form_state: _, ...report } = removeFieldSlugFromReport(
      visibleFields,
      reportStore.getCurrentReport(currentReport.id),
    ) as typeof currentReport & { form_state?: unknown };
    try {
      // Save first: otherwise records would be shown without the values of the new fields.
      await upsertReport(report, report.id);
      reportStore.setCurrentReport(report);
      await requestRecordsForReportSwitch();
    } catch (error) {
      void ErrorReportingService.captureException(error, { reportId: report.id });
    }
  };

  // The toolbar requests the missing records when the editor closes.
  const openEditor = (name: string, params: object) => {
    storeFiltersSnapshot(solutionId, currentReport.id);
    navigate(name, { ...params, plenxContext });
  };

  return {
    openFieldsToDisplay: () =>
      openEditor(SolutionScreens.fieldToDisplay, {
        visibleFields: state?.fieldsWindow?.visibleFields ?? [],
        structure: currentApplication.structure,
        onDone: updateFields,
      }),
    openSort: () =>
      openEditor(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.sort'),
        type: ViewControlType.Sort,
        fieldsStructure: fields,
        sortFields: state?.sortWindow?.sort ?? [],
        abilityToAddNewSort: true,
        hasClearButton: true,
        onSubmit: updateSort,
      }),
    openGroup: () =>
      openEditor(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.group'),
        type: ViewControlType.Group,
        fieldsStructure: fields,
        sortFields: availableViewControls(applicationId, state?.groupbyWindow?.group ?? []),
        abilityToAddNewSort: true,
        hasClearButton: true,
        maxCountSorts: MAX_SORT_LENGTH,
        limitErrorMessage: t('group.can-add-more', { $count: MAX_SORT_LENGTH }),
        onSubmit: updateGroup,
      }),
    openFilter: () =>
      openEditor(ModalScreens.filterModal, {
        ...sheetButtons,
        title: t('toolbar.filter'),
        fieldStructure: fields,
        filterData: state?.filterWindow?.new_filters,
        abilityToAddNewFilter: true,
        shouldDisplayComparisons: true,
        hasClearButton: true,
        maxCountFilters: MAX_FILTERS_LENGTH,
        onSubmit: handleOnSubmit,
      }),
  };
}
