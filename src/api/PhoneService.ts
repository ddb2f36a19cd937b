import * as v from 'valibot';
import { type PhoneEntry, PhoneTypes } from '@/model/fields/phones';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { createRepairs, ifValid, NumberInText, orElse, Text, TextOrNumber } from './repairs';

/** Saving replaces the whole list, so what is stored in another type must not get lost. */
const phoneRepairs = createRepairs<PhoneEntry>(
  v.looseObject({
    id: ifValid(TextOrNumber),
    phone_country: Text,
    phone_number: orElse(TextOrNumber, ''),
    phone_extension: orElse(TextOrNumber, ''),
    phone_type: orElse(NumberInText, PhoneTypes.other),
    sys_root: Text,
  }),
  DataValidationScope.Member,
);

/** The phone numbers of the signed-in user. */
export class PhoneService {
  static async getUserPhone(alerts?: AlertOption) {
    return phoneRepairs.list((await api.get(Endpoint.USER_PHONES, alerts)).data);
  }

  /** Replaces the whole list; phone numbers without an id are added. */
  static async updateUserProfilePhone(phones: readonly PhoneEntry[]) {
    return phoneRepairs.list((await api.put(`${Endpoint.USER_PHONES}bulk_update/`, phones)).data);
  }
}
