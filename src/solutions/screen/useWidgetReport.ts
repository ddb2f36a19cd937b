import { useEffect, useLayoutEffect, useRef } from 'react';
import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import { heldReport } from '@/live/heldReport';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { viewKindOf } from '@/model/reports/viewKinds';
import { getShownDates } from '@/report-engine/calendarFields';
import { createReportFromWidgetParams } from '@/report-engine/createReportFromWidgetParams';
import { getShownLocation } from '@/report-engine/getShownLocation';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { layOver } from '@/utils/layOver';
import { isEqual } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';

/** Creates the widget's report on the device, and changes it when others have changed the widget. */
export function useWidgetReport() {
  const { applicationListStore, reportStore } = useStores();
  const { mode, solutionId, applicationId, reportId, widgetParams } = useSolutionIdContext();
  const { requestRecordsForReportSwitch } = useFilterSwitch();

  const create = (): ReportModel => {
    const report = createReportFromWidgetParams({
      initialSolutionId: solutionId,
      initialReportId: reportId,
      initialApplicationId: applicationId,
      params: widgetParams ?? {},
      isDrillInMode: mode === 'drillIn',
    });
    const { structure } = applicationListStore.getCurrentApplication(applicationId);
    const calendarFieldsWindow = {
      fields: getShownDates(structure, report.state.fieldsWindow?.visibleFields),
      // The only mode that fits into a widget on a phone.
      viewType: CalendarViewType.list,
    };
    const locationByWindow = {
      selectedFieldSlug: getShownLocation(structure, report.state.fieldsWindow?.visibleFields),
    };
    return { ...report, state: { ...report.state, calendarFieldsWindow, locationByWindow } };
  };
  const showView = ({ view_mode: mode }: ReportModel) =>
    // A dashboard inside a dashboard would replace its widgets.
    reportStore.setReportView(reportId, viewKindOf(mode).isFixed ? ReportView.grid : mode);

  const created = useRef<ReportModel>(undefined);
  const open = useLatest(() => {
    created.current = create();
    reportStore.setCurrentReport(created.current);
    showView(created.current);
  });
  // A layout effect, because the views below must not show the report of an earlier drill-in.
  useLayoutEffect(() => open.current(), [open]);

  const follow = useLatest(() => {
    const before = created.current;
    const report = create();
    if (!before || isEqual(report, before)) return;
    created.current = report;
    if (report.view_mode !== before.view_mode) showView(report);
    // What this member has set stays on top.
    const held = reportStore.getCurrentReport(reportId);
    const changed = layOver(report, before, held);
    if (isEqual(changed, held)) return;
    heldReport(reportId).setHeld(changed);
    void requestRecordsForReportSwitch();
  });
  useEffect(() => follow.current(), [follow, widgetParams]);
}
