/*
 * Remembers the report that the edit sheet was opened with, and uses its id to serve the version
 * in reportListStore.
 */
import { makeAutoObservable, observable } from 'mobx';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { getStores } from './getStores';

/** The report whose edit sheet is open. */
export class ReportToEditStore {
  isEditReportModalVisible = false;
  private openedReport: ReportModel = defaultReport;

  constructor() {
    // The field is private, so it has to be named in the type argument before its annotation is
    // accepted. It is stored by reference and not converted.
    makeAutoObservable<this, 'openedReport'>(this, { openedReport: observable.ref }, { autoBind: true });
  }

  /** Follows what others change in it. */
  get reportToEdit(): ReportModel {
    const { id } = this.openedReport;
    // The fallback keeps the sheet filled when the report is not in the list, for instance after
    // it was removed while the sheet was open.
    return getStores().reportListStore.reports.find((report) => report.id === id) ?? this.openedReport;
  }

  setEditReportModalVisible(isVisible: boolean) {
    this.isEditReportModalVisible = isVisible;
  }

  setReportToEdit(report: ReportModel) {
    this.openedReport = report;
  }

  forgetWorkspace() {
    this.openedReport = defaultReport;
  }
}
