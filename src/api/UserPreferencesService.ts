import type { UserPreferencesModel } from '@/model/people/UserPreferencesModel';
import { api } from './api';
import { Endpoint } from './Endpoint';

export class UserPreferencesService {
  /** The options of the preference pickers, with labels in the given language. */
  static async get(language: string) {
    const headers = { 'Accept-Language': language };
    return (await api.get<UserPreferencesModel>(Endpoint.USER_PREFERENCES, { headers })).data;
  }
}
