import { makeAutoObservable, observable } from 'mobx';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';

/** The report whose edit sheet is open, and a counter that triggers an update of highlights. */
export class ReportToEditStore {
  /** Incremented when highlighting rules are pushed by the platform. */
  spotlightDataUpdateCounter = 0;
  isEditReportModalVisible = false;
  reportToEdit: ReportModel = defaultReport;

  constructor() {
    makeAutoObservable(this, { reportToEdit: observable.ref }, { autoBind: true });
  }

  triggerSpotlightData() {
    this.spotlightDataUpdateCounter += 1;
  }

  setEditReportModalVisible(isVisible: boolean) {
    this.isEditReportModalVisible = isVisible;
  }

  setReportToEdit(report: ReportModel) {
    this.reportToEdit = report;
  }

  forgetWorkspace() {
    this.reportToEdit = defaultReport;
  }
}
