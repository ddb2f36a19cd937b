import { makeAutoObservable, observable } from 'mobx';
import { defaultReport, type ReportModel } from '@/model/ReportModel';

/** The report whose edit sheet is open, and two counters by which one view asks another to act. */
export class ReportToEditStore {
  /** 1 asks the form of the duplicate sheet to submit itself. */
  duplicateReportFormSubmitCount = 0;
  /** Raised when highlighting rules arrive from the platform. */
  spotlightDataUpdateCounter = 0;
  isEditReportModalVisible = false;
  reportToEdit: ReportModel = defaultReport;
  reportDuplicateName = '';

  constructor() {
    makeAutoObservable(this, { reportToEdit: observable.ref }, { autoBind: true });
  }

  triggerSpotlightData() {
    this.spotlightDataUpdateCounter += 1;
  }

  submitDuplicateReportForm() {
    this.duplicateReportFormSubmitCount = 1;
  }

  resetSubmitDuplicateReportFormCounter() {
    this.duplicateReportFormSubmitCount = 0;
  }

  setEditReportModalVisible(isVisible: boolean) {
    this.isEditReportModalVisible = isVisible;
  }

  setReportToEdit(report: ReportModel) {
    this.reportToEdit = report;
  }

  setReportDuplicateName(name: string) {
    this.reportDuplicateName = name;
  }
}
