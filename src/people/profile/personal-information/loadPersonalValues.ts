/*
 * Fetches profile and phones together, converts them to form values and refreshes the member store
 * on the way.
 */
import type { AlertOption } from '@/api/api';
import { PhoneService } from '@/api/PhoneService';
import { UserProfileService } from '@/api/UserProfileService';
import { getStores } from '@/stores/getStores';
import { type PersonalValues, toPersonalValues } from './personalValues';

/** What the platform holds now, as the values of the form. */
export async function loadPersonalValues(alerts?: AlertOption): Promise<PersonalValues> {
  // If either request fails, the whole load rejects and the store keeps its former profile.
  const [profile, phones] = await Promise.all([
    UserProfileService.get(true, alerts),
    PhoneService.getUserPhone(alerts),
  ]);
  const values = toPersonalValues(profile, phones);
  // The form values are spread last, so they replace profile fields of the same name.
  getStores().memberStore.updateCurrentUserProfileInformation({ ...profile, ...values });
  return values;
}
