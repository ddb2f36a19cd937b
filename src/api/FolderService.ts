/*
 * Loads the folders of one application and repairs the list before returning it.
 */
import * as v from 'valibot';
import type { FolderModel } from '@/model/reports/FolderModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { createRepairs, Id, ifValid, Label } from './repairs';

/**
 * The answer is not expected to carry `type`, so the item type leaves it out, and code that needs
 * a complete `FolderModel` has to add it.
 */
const folderRepairs = createRepairs<Omit<FolderModel, 'type'>>(
  v.looseObject({ id: Id, label: Label, order: ifValid(v.number()) }),
  DataValidationScope.Report,
);

export class FolderService {
  static async fetchFolders(applicationId: string, alerts?: AlertOption) {
    const url = query(Endpoint.FOLDER, { application: applicationId });
    return folderRepairs.list((await api.get(url, alerts)).data);
  }
}
