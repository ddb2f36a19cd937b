import { makeAutoObservable, observable } from 'mobx';
import type { FolderModel } from '@/model/reports/FolderModel';

/** The folders of the report switcher. */
export class FolderStore {
  folders: FolderModel[] = [];
  privateFolder: FolderModel | undefined = undefined;
  favoriteFolder: FolderModel | undefined = undefined;
  /** The ids of expanded folders. */
  selectedFolderIds: string[] = [];

  constructor() {
    makeAutoObservable(
      this,
      {
        folders: observable.ref,
        privateFolder: observable.ref,
        favoriteFolder: observable.ref,
        selectedFolderIds: observable.ref,
      },
      { autoBind: true },
    );
  }

  setFolders(folders: FolderModel[]) {
    this.folders = folders;
  }

  toggleFolder(id: string) {
    const isOpen = this.selectedFolderIds.includes(id);
    if (isOpen) this.selectedFolderIds = this.selectedFolderIds.filter((folderId) => folderId !== id);
    else this.openFolder(id);
  }

  openFolder(id: string) {
    this.selectedFolderIds = [...new Set([...this.selectedFolderIds, id])];
  }

  clearSelectedFolders() {
    this.selectedFolderIds = [];
  }

  setSelectedFolders(ids: string[]) {
    this.selectedFolderIds = ids;
  }

  setPrivateFolder(folder: FolderModel) {
    this.privateFolder = folder;
  }

  setFavoriteFolder(folder: FolderModel) {
    this.favoriteFolder = folder;
  }

  clearPrivateFolder() {
    this.privateFolder = undefined;
  }

  clearFavoriteFolder() {
    this.favoriteFolder = undefined;
  }

  forgetWorkspace() {
    this.folders = [];
    this.clearPrivateFolder();
    this.clearFavoriteFolder();
    this.clearSelectedFolders();
  }
}
