/*
 * Holds one flat list of reports and derives the groups and trees of the switcher from it,
 * together with the folders, favorites and current member id of other stores. The group getters
 * return copies whose parent_folder fits the tree they are for, so changing such a copy does not
 * change the list. Changes go through the methods that find a report by id, where an index of -1
 * means that it is not in the list.
 */
import { makeAutoObservable, observable } from 'mobx';
import type { FolderModel, FolderWithReports, ReportTreeItem } from '@/model/reports/FolderModel';
import { FAVORITE_FOLDER_ID, PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { sortBy } from '@/utils/sortBy';
import { getStores } from './getStores';

/**
 * A report with the folder it is shown under, which in the private and favorite trees differs from
 * the one it is stored with.
 */
type ReportInTree = ReportModel & { parent_folder: string | null };

const byOrder = (item: { order?: number | null }) => item.order;

/** The reports of the open application, and the trees shown in the report switcher. */
export class ReportListStore {
  reports: ReportModel[] = [];

  constructor() {
    makeAutoObservable(this, { reports: observable.shallow }, { autoBind: true });
  }

  get publicReports(): ReportInTree[] {
    // An empty or missing folder becomes null, so that there is a single value for being in no
    // folder.
    return this.reports
      .filter((report) => !report.is_private)
      .map((report) => ({ ...report, parent_folder: report.parent_folder || null }));
  }

  /** The current member's private reports; those of others are never shown. */
  get privateReports(): ReportInTree[] {
    const { currentMemberId } = getStores().memberStore;
    // Requiring private_member to be set keeps out private reports without an owner; otherwise a
    // missing owner would match a missing current member.
    return this.reports
      .filter(
        (report) => report.is_private && report.private_member && report.private_member === currentMemberId,
      )
      .map((report) => ({ ...report, parent_folder: PRIVATE_FOLDER_ID }));
  }

  /** Public reports that are in no folder. */
  get orphanReports(): ReportInTree[] {
    // A report whose folder is not among the held folders counts as being in none, so it is still
    // shown at the top level instead of vanishing from the tree.
    const folderIds = new Set(getStores().folderStore.folders.map((folder) => folder.id));
    return this.publicReports.filter((report) => !folderIds.has(report.parent_folder ?? ''));
  }

  get favoriteReports(): ReportInTree[] {
    const { favorites = [] } = getStores().solutionListStore.favoritesReportResponse;
    const favoritesById = new Map(favorites.map((favorite) => [favorite.object_id, favorite]));
    // Filters and maps in one pass. The favorite's order replaces the report's own: a report with
    // order 5 and a favorite order of 1 is sorted by 1 here. Favorites that match no report in the
    // list are left out.
    return this.reports.flatMap((report) => {
      const favorite = favoritesById.get(report.id);
      return favorite
        ? [{ ...report, order: favorite.order ?? undefined, parent_folder: FAVORITE_FOLDER_ID }]
        : [];
    });
  }

  /** Folders and the reports outside of them, sorted together. */
  get publicReportsTree(): ReportTreeItem[] {
    // Folders without reports are kept, with an empty list.
    const folders = getStores().folderStore.folders.map((folder) =>
      fillFolder(
        folder,
        this.publicReports.filter((report) => report.parent_folder === folder.id),
      ),
    );
    return sortBy<ReportTreeItem>([...folders, ...this.orphanReports], byOrder);
  }

  get privateReportsTree(): FolderWithReports[] {
    const { privateFolder } = getStores().folderStore;
    // The tree has the folder as its single root, so without that folder it is empty even if there
    // are private reports.
    return privateFolder ? [fillFolder(privateFolder, this.privateReports)] : [];
  }

  get favoriteReportsTree(): FolderWithReports[] {
    const { favoriteFolder } = getStores().folderStore;
    return favoriteFolder ? [fillFolder(favoriteFolder, this.favoriteReports)] : [];
  }

  setReports(reports: ReportModel[]) {
    this.reports = reports;
  }

  addReport(report: ReportModel) {
    // A report that is already listed is left as it is; updateReport is the way to replace it.
    if (this.findIndex(report.id) === -1) this.reports.push(report);
  }

  addReports(reports: ReportModel[]) {
    this.reports.push(...reports);
  }

  updateReport(id: string, report: ReportModel) {
    const index = this.findIndex(id);
    if (index !== -1) this.reports[index] = report;
  }

  /** Returns the report's index, or -1 when it is not in the list. */
  partialUpdateReport(id: string, changes: Partial<ReportModel>): number {
    const index = this.findIndex(id);
    // For an index of -1 this is undefined, which skips the write below.
    const report = this.reports[index];
    if (report) this.reports[index] = { ...report, ...changes };
    return index;
  }

  /** Removes the report and renumbers the others; returns its index, or -1 when it is not in the list. */
  removeReport(id: string): number {
    const index = this.findIndex(id);
    const removed = this.reports[index];
    if (!removed) return -1;
    const { order: gap } = removed;
    // Closes the gap in the numbering: orders 1, 2, 3 without the 2 become 1, 2. Reports without
    // an order are left alone, and nothing is renumbered when the removed report had none.
    // Renumbered reports are copies, so the held objects are not modified.
    this.reports = this.reports.toSpliced(index, 1).map((report) => {
      const isBehind = gap !== undefined && report.order !== undefined && report.order > gap;
      return isBehind ? { ...report, order: Number(report.order) - 1 } : report;
    });
    // After the removal this is the position of the report that followed, which
    // ReportStore.removeReport uses to open it.
    return index;
  }

  forgetWorkspace() {
    this.reports = [];
  }

  private findIndex(id: string): number {
    return this.reports.findIndex((report) => report.id === id);
  }
}

function fillFolder(folder: FolderModel, reports: ReportInTree[]): FolderWithReports {
  return { ...folder, reports: sortBy(reports, byOrder) };
}
