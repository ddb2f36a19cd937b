/*
 * Caches opened reports, their view modes and their sort rules by id. The update methods read the
 * cached report, stop if the part they change is missing, and store a copy with new objects along
 * the changed path. Those edits stay in this cache; setCurrentReport is what also hands a report
 * to reportListStore. Removal starts in that list and uses the index it returns to choose the next
 * report.
 */
import { makeAutoObservable, observable } from 'mobx';
import { Modal } from '@/model/records/Modal';
import { generateReportView } from '@/model/reports/generateReportView';
import type { LocationMarkerSize, LocationMarkerType } from '@/model/reports/LocationMarker';
import type { DisplayElementState, MapDisplayElements } from '@/model/reports/MapDisplayElements';
import type { MapTypes } from '@/model/reports/MapTypes';
import {
  defaultReport,
  type LocationRadius,
  type MapSettings,
  type ReportModel,
} from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { getStores } from './getStores';

/**
 * One shared array, so that getFieldViewData returns the same reference on each call without rules
 * and callers comparing by reference see no change.
 */
const noSortRules: SortRuleModel[] = [];

/**
 * Opened reports, and the drafts of their sort editors. Reports are immutable:
 * replace them instead of changing them.
 */
export class ReportStore {
  isLoading = false;
  /**
   * Keyed by report id, so several reports can be held at once.
   */
  currentReport = new Map<string, ReportModel>();
  /** The open report sheet. */
  currentModal: Modal = Modal.noModal;
  reportView = new Map<string, ReportView>();
  fieldViewData = new Map<string, SortRuleModel[]>();

  constructor() {
    makeAutoObservable(
      this,
      {
        currentReport: observable.shallow,
        fieldViewData: observable.shallow,
      },
      { autoBind: true },
    );
  }

  /** Returns an empty default report when it is not loaded: compare the ids to find out. */
  getCurrentReport(id: string): ReportModel {
    return this.currentReport.get(id) ?? defaultReport;
  }

  getReportView(id: string): ReportView {
    return this.reportView.get(id) || ReportView.grid;
  }

  getFieldViewData(id: string): SortRuleModel[] {
    return this.fieldViewData.get(id) ?? noSortRules;
  }

  /** Also updates the report in the report list. */
  setCurrentReport(report: ReportModel | null | undefined) {
    // Ignoring a missing report lets removeReport pass on undefined when no report follows the
    // removed one.
    if (!report?.id) return;
    this.currentReport.set(report.id, report);
    // Has no effect when the report is not in the list; it is not added there.
    getStores().reportListStore.updateReport(report.id, report);
  }

  setReportView(id: string, viewMode: ReportView) {
    this.reportView.set(id, generateReportView(viewMode));
  }

  handleModal(modal: Modal) {
    this.currentModal = modal;
  }

  closeModal() {
    this.currentModal = Modal.noModal;
  }

  setIsLoading(isLoading = true) {
    this.isLoading = isLoading;
  }

  setFieldViewData(id: string, rules: SortRuleModel[]) {
    this.fieldViewData.set(id, rules);
  }

  updateVisibleFieldsByIndex(id: string, index: number, slug: string) {
    const report = this.currentReport.get(id);
    const fieldsWindow = report?.state?.fieldsWindow;
    if (!fieldsWindow) return;
    // Inserts without removing anything: slug x at index 1 of a, b gives a, x, b. toSpliced
    // returns a new array, so the held report keeps its own.
    const visibleFields = fieldsWindow.visibleFields.toSpliced(index, 0, slug);
    const state = { ...report.state, fieldsWindow: { ...fieldsWindow, visibleFields } };
    this.currentReport.set(id, { ...report, state });
  }

  updateMapType(id: string, mapTypeId: MapTypes) {
    this.changeMapSettings(id, () => ({ mapTypeId }));
  }

  updateMapMarkerSize(id: string, iconSizeType: LocationMarkerSize) {
    // changeMapSettings merges one level deep, so the other marker settings have to be copied here
    // or they would be lost.
    this.changeMapSettings(id, ({ locationMarker }) => ({
      locationMarker: { ...locationMarker, iconSizeType },
    }));
  }

  updateMapMarkerType(id: string, iconType: LocationMarkerType) {
    this.changeMapSettings(id, ({ locationMarker }) => ({ locationMarker: { ...locationMarker, iconType } }));
  }

  updateMapMarkerColor(id: string, iconColor: string) {
    this.changeMapSettings(id, ({ locationMarker }) => ({
      locationMarker: { ...locationMarker, iconColor },
    }));
  }

  updateDisplayElementState(
    id: string,
    mapType: MapTypes,
    element: MapDisplayElements,
    state: DisplayElementState,
  ) {
    // Copies both levels, so that the other elements of this map type and the other map types keep
    // their state.
    this.changeMapSettings(id, ({ displayElements }) => ({
      displayElements: { ...displayElements, [mapType]: { ...displayElements[mapType], [element]: state } },
    }));
  }

  updateMapLocationRadius(id: string, locationRadius: LocationRadius) {
    this.changeMapSettings(id, () => ({ locationRadius }));
  }

  updateCalendarViewMode(id: string, viewType: string) {
    const report = this.currentReport.get(id);
    const calendarFieldsWindow = report?.state?.calendarFieldsWindow;
    // A report without calendar settings is left as it is; none are created for it.
    if (!calendarFieldsWindow) return;
    const state = { ...report.state, calendarFieldsWindow: { ...calendarFieldsWindow, viewType } };
    this.currentReport.set(id, { ...report, state });
  }

  /** If the report is open, the next one is opened instead. */
  removeReport(id: string) {
    const { reportListStore } = getStores();
    const index = reportListStore.removeReport(id);
    // The index has to be read against the shortened list: removing b from a, b, c returns 1,
    // where c now stands. After removing the last report there is nothing at the index, and
    // setCurrentReport does nothing.
    if (index !== -1 && this.currentReport.has(id)) this.setCurrentReport(reportListStore.reports[index]);
  }

  forgetWorkspace() {
    this.currentReport.clear();
    this.reportView.clear();
    this.fieldViewData.clear();
  }

  /**
   * The callback receives the current settings and returns just the keys to change; the others are
   * carried over. Reports without map settings are left untouched.
   */
  private changeMapSettings(id: string, getChanges: (settings: MapSettings) => Partial<MapSettings>) {
    const report = this.currentReport.get(id);
    const settings = report?.map_state?.settings;
    if (!settings) return;
    const mapState = { ...report.map_state, settings: { ...settings, ...getChanges(settings) } };
    this.currentReport.set(id, { ...report, map_state: mapState });
  }
}
