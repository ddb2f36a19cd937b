import { quietly } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { getApplication, renewApplication } from '@/live/loadApplication';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { inTurn } from '@/utils/inTurn';
import { isEqual } from '@/utils/lists';
import { ofWorkspace } from '@/utils/ofWorkspace';
import { readSnapshot } from './filterSwitch';
import { initFolders } from './initFolders';
import { REPORT_ON_SCREEN, startLoad } from './newestLoad';
import { rememberPlace } from './rememberPlace';
import { loadRecords, useRecords } from './useRecords';
import { useReport } from './useReport';
import { useReportRoute } from './useReportRoute';
import { renewTags } from './useTagFields';

interface DragEnd {
  /** The old index. */
  from: number;
  to: number;
  /** The list after the move. */
  data: readonly { id: string }[];
}

/** The report with which each application has opened last. */
const openedWith = ofWorkspace(new Map<string, string>());

/** Opens an application of a solution, with one of its reports. */
export function useApplications() {
  const context = useSolutionIdContext();
  const { setCurrentReport } = useReport();
  const { setApplicationDataInit } = useRecords();
  const { wantedReportId, noteChoice } = useReportRoute();

  /**
   * Requests the records of a report that has been open before, while the application's reports are still loading. The
   * returned function tells, once they are there, whether these are the records that the report needs.
   */
  const loadEarly = (applicationId: string, reportId: string | undefined) => {
    const held = getStores().reportStore.getCurrentReport(reportId ?? '');
    const isKnown = held.id === reportId && held.application === applicationId;
    if (!isKnown || held.view_mode === ReportView.dashboard) return undefined;
    const settings = readSnapshot(held.id);
    // A report that cannot be loaded may have been deleted: the list of reports will tell.
    const load = loadRecords(applicationId, held.id, context.mode !== 'screen', quietly).then(
      () => true,
      () => false,
    );
    return async ({ id }: ReportModel) =>
      id === held.id && isEqual(settings, readSnapshot(id)) && (await load);
  };

  /** Resolves to the id of the report shown. When called several times, the latest call wins. */
  const initApp = async (
    application: ApplicationModel,
    solutionId = application.solution || context.solutionId,
  ): Promise<string> => {
    const isNewest = startLoad(REPORT_ON_SCREEN);
    const { localStorageStore, reportStore, solutionStore } = getStores();
    solutionStore.noteOpening();
    const isOpenAlready = reportStore.getCurrentReport(context.reportId).application === application.id;
    const wanted = [
      isOpenAlready ? context.reportId : undefined,
      wantedReportId,
      localStorageStore.localSolutionStorage[solutionId]?.[application.id],
    ].filter(Boolean);
    const hasLoadedEarly = loadEarly(application.id, wanted[0] ?? openedWith.get(application.id));
    const report = await setCurrentReport(solutionId, application, ...wanted);
    if (!isNewest()) return report.id;
    openedWith.set(application.id, report.id);
    const folders = initFolders({ applicationId: application.id, solutionId });
    if (report.view_mode !== ReportView.dashboard && !(await hasLoadedEarly?.(report))) {
      await setApplicationDataInit(application.id, report.id);
    }
    await folders;
    return report.id;
  };

  const changeCurrentApplication = async (applicationId: string): Promise<void> => {
    const stores = getStores();
    const isNewest = startLoad(REPORT_ON_SCREEN);
    stores.findRecordStore.clearIsFindOpened();
    stores.findRecordStore.resetFindQuery();
    stores.solutionRecordsStore.setRecords(applicationId, []);
    if (!stores.solutionTemplateStore.solutionTemplateId) {
      rememberPlace(context.solutionId, applicationId);
    }
    const isHeld = stores.applicationListStore.applications.has(applicationId);
    const application = await getApplication(applicationId);
    // While another table was open, changes of this one's fields were not pushed.
    if (isHeld) renewApplication(applicationId);
    renewTags(application, context.solutionId);
    if (!isNewest()) return;
    context.setApplicationId(application.id);
    noteChoice({ applicationId: application.id });
    await initApp(application);
  };

  const handleDragEnd = async ({ from, to, data }: DragEnd): Promise<void> => {
    const { solutionId } = context;
    // Others may have moved the stored ones since.
    const moved = data[to];
    if (from === to || !moved) return;
    const place = await inTurn(`order of solution ${solutionId}`, () =>
      ApplicationService.sort(moved.id, data[to + 1]?.id ?? null),
    );
    if (place) getStores().solutionApplicationListStore.updateApp(solutionId, place);
  };

  return { initApp, changeCurrentApplication, handleDragEnd };
}
