import type { ReportModel } from './ReportModel';

/** A folder of reports. Only reports have a `parent_folder`, which distinguishes them from folders in a tree. */
export interface FolderModel {
  id: string;
  label: string;
  order?: number;
  type: 'public' | 'private' | 'favorite';
  solution?: string;
  application?: string;
  owner?: string | null;
}

export type FolderWithReports = FolderModel & { reports: ReportModel[] };

export type ReportTreeItem = FolderWithReports | (ReportModel & { parent_folder: string | null });
