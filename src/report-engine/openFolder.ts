import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';

/** Expands the folders that contain a report in the report switcher. */
export function openFolder({ parent_folder: folderId, is_private: isPrivate }: ReportModel): void {
  const { folderStore } = getStores();
  if (folderId) folderStore.openFolder(folderId);
  if (isPrivate) folderStore.openFolder(PRIVATE_FOLDER_ID);
}
