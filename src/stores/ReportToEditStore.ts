import { makeAutoObservable, observable } from 'mobx';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';

/** The report whose edit sheet is open, and a counter by which a push asks for new highlights. */
export class ReportToEditStore {
  /** Raised when highlighting rules arrive from the platform. */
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
}
