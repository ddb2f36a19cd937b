import type { ReportModel } from '@/model/reports/ReportModel';
import type { HeldThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { reportReloading } from './reportReloading';

/** A report as this device shows it. */
export function heldReport(id: string): HeldThing<ReportModel> {
  return {
    key: `report ${id}`,
    getHeld() {
      const { reportListStore, reportStore } = getStores();
      return reportStore.currentReport.get(id) ?? reportListStore.reports.find((report) => report.id === id);
    },
    setHeld(report) {
      reportReloading.storeFiltersSnapshot(report.solution, id);
      getStores().reportStore.setCurrentReport(report);
    },
  };
}
