import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { api } from './api';
import { Endpoint } from './Endpoint';

/** An autocomplete suggestion. */
export interface PlacePrediction {
  place_id: string;
  description: string;
}

export interface PlaceDetails {
  address_components: { long_name: string; types: string[] }[];
  geometry?: { location?: { lat: number; lng: number } };
  name?: string;
  formatted_address?: string;
}

// Addresses are stored in English, whatever the member's language.
const ADDRESS_LANGUAGE = 'en';

/** Address autocomplete and geocoding. Errors are reported, and the result is empty. */
export class AddressService {
  static async getAutocomplete(input: string): Promise<PlacePrediction[]> {
    if (!input) return [];
    const params = { input, language: ADDRESS_LANGUAGE };
    try {
      const { data } = await api.get<{ predictions?: PlacePrediction[] }>(Endpoint.GOOGLE_PLACES, { params });
      return data.predictions ?? [];
    } catch (error) {
      void ErrorReportingService.captureException(error);
      return [];
    }
  }

  static async getDetails(placeId: string): Promise<{ result?: PlaceDetails } | null> {
    const params = { place_id: placeId, language: ADDRESS_LANGUAGE };
    try {
      return (
        (await api.get<{ result?: PlaceDetails }>(Endpoint.GOOGLE_PLACE_DETAILS, { params })).data ?? null
      );
    } catch (error) {
      void ErrorReportingService.captureException(error);
      return null;
    }
  }
}
