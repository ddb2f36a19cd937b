import * as v from 'valibot';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { createValidations } from './payloadValidation';
import { buildFilterFields } from './query';

/** A workspace. */
const AccountModel = v.looseObject({
  slug: v.string(),
  name: v.string(),
  owner: v.number(),
  imageURL: v.optional(v.string()),
  settings: v.optional(
    v.looseObject({
      filestack_api_key: v.nullish(v.string()),
      websocket_url: v.nullish(v.string()),
    }),
  ),
});
export type AccountModel = v.InferOutput<typeof AccountModel>;

export const accountValidations = createValidations(AccountModel, DataValidationScope.Account);

const LIST_FIELDS = ['slug', 'name', 'owner', 'imageURL'];

export class AccountService {
  static async getAccounts(): Promise<AccountModel[]> {
    const { data } = await api.get(Endpoint.ACCOUNT + buildFilterFields(LIST_FIELDS));
    return accountValidations.modelArray(data).right;
  }

  /** Returns null when the workspace cannot be loaded. */
  static async getAccount(id: string, isSuppressErrorAlert = false): Promise<AccountModel | null> {
    try {
      const fields = buildFilterFields([...LIST_FIELDS, 'settings']);
      const { data } = await api.get(Endpoint.ACCOUNT + path`${id}/` + fields, { isSuppressErrorAlert });
      return accountValidations.single(data);
    } catch {
      return null; // The response interceptor has reported the error and shown an alert.
    }
  }
}
