import { navigate } from '@/navigation/navigationRef';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { removeFieldSlugFromReport } from '@/model/removeFieldSlugFromReport';
import { ViewControlType } from '@/model/ViewControlType';
import { useTranslation } from '@/i18n/useTranslation';
import { availableViewControls, MAX_FILTERS_LENGTH, MAX_SORT_LENGTH } from '@/report-engine/viewControls';
import { useReport } from '@/report-engine/useReport';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useNewFilter } from '../settings/useNewFilter';
import { useUpdateGroup } from '../settings/useUpdateGroup';
import { useUpdateSort } from '../settings/useUpdateSort';

const sheetButtons = { headerLeftButton: 'back', headerRightButton: 'done' } as const;

/** Opens the editors of the current report's settings with what they need. Call it inside `observer`. */
export function useSettingsRoutes() {
  const { t } = useTranslation();
  const { applicationListStore, reportStore } = useStores();
  const { applicationId, currentApplication, currentReport, plenxContext } = useCurrentSolution();
  const { upsertReport } = useReport();
  const { updateSort } = useUpdateSort();
  const { updateGroup } = useUpdateGroup();
  const { handleOnSubmit } = useNewFilter();
  const { state } = currentReport;
  const fields = applicationListStore.sortFilterAvailableFields(applicationId);

  const updateFields = async (visibleFields: string[]) => {
    const { form_state: _, ...report } = removeFieldSlugFromReport(
      visibleFields,
      reportStore.getCurrentReport(currentReport.id),
    ) as typeof currentReport & { form_state?: unknown };
    try {
      // Records without the new fields' values must not be drawn before the platform knows of them.
      await upsertReport(report, report.id);
      reportStore.setCurrentReport(report);
    } catch (error) {
      void ErrorReportingService.captureException(error, { reportId: report.id });
    }
  };

  return {
    openFieldsToDisplay: () =>
      navigate(SolutionScreens.fieldToDisplay, {
        plenxContext,
        visibleFields: state?.fieldsWindow?.visibleFields ?? [],
        structure: currentApplication.structure,
        onDone: updateFields,
      }),
    openSort: () =>
      navigate(ModalScreens.sortModal, {
        ...sheetButtons,
        plenxContext,
        title: t('toolbar.sort'),
        type: ViewControlType.Sort,
        fieldsStructure: fields,
        sortFields: state?.sortWindow?.sort ?? [],
        abilityToAddNewSort: true,
        hasClearButton: true,
        onSubmit: updateSort,
      }),
    openGroup: () =>
      navigate(ModalScreens.sortModal, {
        ...sheetButtons,
        plenxContext,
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
      navigate(ModalScreens.filterModal, {
        ...sheetButtons,
        plenxContext,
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
