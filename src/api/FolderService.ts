import type { FolderModel } from '@/model/reports/FolderModel';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';

export class FolderService {
  static async fetchFolders(applicationId: string) {
    const url = query(Endpoint.FOLDER, { application: applicationId });
    return (await api.get<Omit<FolderModel, 'type'>[] | ''>(url)).data || [];
  }
}
