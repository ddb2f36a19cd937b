import type { PhoneEntry } from '@/model/fields/phones';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';

/** The phone numbers of the signed-in user. */
export class PhoneService {
  static async getUserPhone(alerts?: AlertOption) {
    return (await api.get<PhoneEntry[]>(Endpoint.USER_PHONES, alerts)).data;
  }

  /** Replaces the whole list; phone numbers without an id are added. */
  static async updateUserProfilePhone(phones: readonly PhoneEntry[]) {
    return (await api.put<PhoneEntry[]>(`${Endpoint.USER_PHONES}bulk_update/`, phones)).data;
  }
}
