import type { FolderWithReports, ReportTreeItem } from '@/model/reports/FolderModel';
import type { ReportModel } from '@/model/reports/ReportModel';

export function isFolder(item: ReportTreeItem): item is FolderWithReports {
  return !('parent_folder' in item);
}

/** The reports of a tree, those of a folder in the folder's place. */
export function collectReportsFromTree(tree: readonly ReportTreeItem[]): ReportModel[] {
  return tree.flatMap((item) => (isFolder(item) ? item.reports : [item]));
}
