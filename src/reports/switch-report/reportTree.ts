import type { FolderWithReports, ReportTreeItem } from '@/model/reports/FolderModel';
import type { ReportModel } from '@/model/reports/ReportModel';

export function isFolder(item: ReportTreeItem): item is FolderWithReports {
  return !('parent_folder' in item);
}

/** Flattens a tree of reports: each folder is replaced by its reports. */
export function collectReportsFromTree(tree: readonly ReportTreeItem[]): ReportModel[] {
  return tree.flatMap((item) => (isFolder(item) ? item.reports : [item]));
}
