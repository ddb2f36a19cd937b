import * as v from 'valibot';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { buildFilterFields } from './query';
import { createRepairs, Id, ifValid, Label, MaybeText, required } from './repairs';

/** A workspace. Nobody may be kept out of theirs for want of a logo: only the slug has to be there. */
const AccountModel = v.looseObject({
  slug: Id,
  name: Label,
  owner: ifValid(v.number()),
  imageURL: MaybeText,
  settings: ifValid(v.looseObject({ filestack_api_key: MaybeText, websocket_url: MaybeText })),
});
export type AccountModel = v.InferOutput<typeof AccountModel>;

export const accountRepairs = createRepairs<AccountModel>(AccountModel, DataValidationScope.Account);

const withName = (account: AccountModel): AccountModel => ({
  ...account,
  name: account.name || account.slug,
});

const LIST_FIELDS = ['slug', 'name', 'owner', 'imageURL'];

export class AccountService {
  static async getAccounts(alerts?: AlertOption): Promise<AccountModel[]> {
    const { data } = await api.get(Endpoint.ACCOUNT + buildFilterFields(LIST_FIELDS), alerts);
    const accounts = accountRepairs.list(data);
    // An empty list would tell members of workspaces that they have none.
    if (Array.isArray(data) && data.length > 0) required(accounts[0]);
    return accounts.map(withName);
  }

  /** Returns null when the workspace cannot be loaded. */
  static async getAccount(id: string, isSuppressErrorAlert = false): Promise<AccountModel | null> {
    try {
      const fields = buildFilterFields([...LIST_FIELDS, 'settings']);
      const { data } = await api.get(Endpoint.ACCOUNT + path`${id}/` + fields, { isSuppressErrorAlert });
      return withName(required(accountRepairs.item(data)));
    } catch {
      return null; // What has failed has been reported, and a refused request has shown an alert.
    }
  }
}
