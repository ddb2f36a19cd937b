import { FieldService } from '@/api/FieldService';
import { getStores } from '@/stores/getStores';

/** Looks up the country of an IP address once, for all its flags. */
export async function loadCountryFlag(ipAddress: string): Promise<void> {
  const { country_code: countryCode } = await FieldService.getCountryByIP(ipAddress);
  // The response may have another notation of the address.
  if (countryCode) getStores().ipCountriesStore.setIP({ [ipAddress]: countryCode.toUpperCase() });
}
