/*
 * Provides the functions that open the editors for visible fields, sort, groups and filters, each
 * filled from the current report's state. All of them pass through edit, which stores a snapshot
 * before the sheet opens. What an editor returns goes to its own handler: updateFields for the
 * fields, and the functions of the sort, group and filter hooks for the rest. Sort and group share
 * one modal and are told apart by the type parameter.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { removeFieldSlugFromReport } from '@/model/reports/removeFieldSlugFromReport';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { changedWindows } from '@/report-engine/changedWindows';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { useNewFilter } from '@/report-engine/useNewFilter';
import { useSaveWindows } from '@/report-engine/useSaveWindows';
import { useUpdateGroup } from '@/report-engine/useUpdateGroup';
import { useUpdateSort } from '@/report-engine/useUpdateSort';
import { availableViewControls, MAX_FILTERS_LENGTH, MAX_SORT_LENGTH } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';

/**
 * The const assertion keeps both values as literal types when they are spread into the route's
 * parameters.
 */
const sheetButtons = { headerLeftButton: 'back', headerRightButton: 'done' } as const;

/** Opens the editors of the current report's settings, with their parameters. */
export function useSettingsRoutes() {
  const { t } = useTranslation();
  const { applicationListStore, reportStore } = useStores();
  const { applicationId, currentApplication, currentReport, solutionId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const saveWindows = useSaveWindows();
  const { updateSort } = useUpdateSort();
  const { updateGroup } = useUpdateGroup();
  const { handleOnSubmit } = useNewFilter();
  const { requestRecordsForReportSwitch, storeFiltersSnapshot } = useFilterSwitch();
  const { state } = currentReport;
  // One list serves the sort, group and filter editors; the fields editor gets the table's whole
  // structure instead.
  const fields = applicationListStore.sortFilterAvailableFields(applicationId);

  // Receives the field list when the editor is done. A failure to save or to request records is
  // reported and not thrown, so the editor does not learn of it; after a failed save no records
  // are requested.
  const updateFields = async (visibleFields: string[]) => {
    // Read again from the store, since the report may have changed while the editor was open.
    const report = reportStore.getCurrentReport(currentReport.id);
    const windows = changedWindows(report, removeFieldSlugFromReport(visibleFields, report));
    // An unchanged list ends here, without saving or requesting anything.
    if (Object.keys(windows).length === 0) return;
    try {
      // Save first: otherwise records would be shown without the values of the new fields.
      await saveWindows(windows);
      await requestRecordsForReportSwitch();
    } catch (error) {
      void ErrorReportingService.captureException(error, { reportId: report.id });
    }
  };

  // The toolbar requests the missing records when the editor closes.
  const edit = (openEditor: () => void) => () => {
    // Has to come before the editor opens, so that the snapshot holds the filters as they were
    // before the edit.
    storeFiltersSnapshot(solutionId, currentReport.id);
    openEditor();
  };

  // Missing sort, group and field settings become empty lists, while missing filters are passed on
  // as undefined. The limit for groups also goes into its error message, so the two cannot differ.
  return {
    openFieldsToDisplay: edit(() =>
      openSheet(SolutionScreens.fieldToDisplay, {
        visibleFields: state?.fieldsWindow?.visibleFields ?? [],
        structure: currentApplication.structure,
        onDone: updateFields,
      }),
    ),
    openSort: edit(() =>
      openSheet(ModalScreens.sortModal, {
        ...sheetButtons,
        title: t('toolbar.sort'),
        type: ViewControlType.Sort,
        fieldsStructure: fields,
        sortFields: state?.sortWindow?.sort ?? [],
        abilityToAddNewSort: true,
        hasClearButton: true,
        onSubmit: updateSort,
      }),
    ),
    openGroup: edit(() =>
      openSheet(ModalScreens.sortModal, {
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
    ),
    openFilter: edit(() =>
      openSheet(ModalScreens.filterModal, {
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
    ),
  };
}
