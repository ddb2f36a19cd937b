import { FieldService } from '@/api/FieldService';
import { getStores } from '@/stores/getStores';

/** Asks for the country of an IP address, for all its flags. */
export async function loadCountryFlag(ipAddress: string): Promise<void> {
  const { address, country_code: countryCode } = await FieldService.getCountryByIP(ipAddress);
  if (countryCode) getStores().fieldStore.setIP({ [address]: countryCode.toUpperCase() });
}
