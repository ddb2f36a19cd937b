import { when } from 'mobx';
import type { AlertOption } from '@/api/api';
import { FolderService } from '@/api/FolderService';
import { i18n } from '@/i18n/i18n';
import type { FolderModel } from '@/model/reports/FolderModel';
import {
  FAVORITE_FOLDER_ID,
  FAVORITE_FOLDER_ORDER,
  PRIVATE_FOLDER_ID,
  PRIVATE_FOLDER_ORDER,
} from '@/model/reports/reportFolders';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { REPORT_ON_SCREEN, watchLoads } from './newestLoad';

interface FolderPlace {
  solutionId: string;
  applicationId: string;
}

type OwnedFolderPlace = FolderPlace & { ownerId: string };

function createPrivateFolder({ solutionId, applicationId, ownerId }: OwnedFolderPlace): FolderModel {
  return {
    id: PRIVATE_FOLDER_ID,
    label: i18n.t('reports.private'),
    order: PRIVATE_FOLDER_ORDER,
    type: 'private',
    solution: solutionId,
    application: applicationId,
    owner: ownerId,
  };
}

function createFavoriteFolder({ solutionId, applicationId, ownerId }: OwnedFolderPlace): FolderModel {
  return {
    id: FAVORITE_FOLDER_ID,
    label: i18n.t('reports.favorite'),
    order: FAVORITE_FOLDER_ORDER,
    type: 'favorite',
    solution: solutionId,
    application: applicationId,
    owner: ownerId,
  };
}

let stopWaiting = () => {};

/**
 * Creates the two folders that every member has and that exist only on this device. A table may open before the members
 * are loaded.
 */
function createSpecificFolders(solutionId: string, applicationId: string): void {
  const { folderStore, memberStore } = getStores();
  stopWaiting();
  stopWaiting = when(
    () => memberStore.currentMemberId !== '',
    () => {
      const place = { solutionId, applicationId, ownerId: memberStore.currentMemberId };
      folderStore.setPrivateFolder(createPrivateFolder(place));
      folderStore.setFavoriteFolder(createFavoriteFolder(place));
    },
  );
}

/** Rejects when the request fails. */
export async function loadFolders(
  { applicationId, solutionId }: FolderPlace,
  isWanted = () => true,
  alerts?: AlertOption,
): Promise<void> {
  // Also when they are loaded again: a failure may have removed these two.
  createSpecificFolders(solutionId, applicationId);
  const folders = await FolderService.fetchFolders(applicationId, alerts);
  if (isWanted())
    getStores().folderStore.setFolders(folders.map((folder) => ({ ...folder, type: 'public' })));
}

/**
 * Loads the folders of an application's reports. Never rejects, because reports are also shown without
 * folders.
 */
export async function initFolders(place: FolderPlace): Promise<void> {
  const { folderStore } = getStores();
  const isStillOpen = watchLoads(REPORT_ON_SCREEN);
  try {
    await loadFolders(place, isStillOpen);
  } catch (error) {
    if (!isStillOpen()) return;
    stopWaiting();
    folderStore.setFolders([]);
    folderStore.clearPrivateFolder();
    folderStore.clearFavoriteFolder();
    void ErrorReportingService.captureException(error, { ...place });
  }
}
