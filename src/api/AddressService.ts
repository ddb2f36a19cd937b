import * as v from 'valibot';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { api, quietly } from './api';
import { Endpoint } from './Endpoint';
import { ifValid, MaybeText, orElse, readBody, validItems } from './repairs';

/** An autocomplete suggestion. */
const PlacePrediction = v.looseObject({ place_id: v.string(), description: v.string() });
export type PlacePrediction = v.InferOutput<typeof PlacePrediction>;

const PlaceDetails = v.looseObject({
  address_components: orElse(
    validItems(v.looseObject({ long_name: v.string(), types: v.array(v.string()) })),
    [],
  ),
  geometry: ifValid(
    v.looseObject({ location: ifValid(v.looseObject({ lat: v.number(), lng: v.number() })) }),
  ),
  name: MaybeText,
  formatted_address: MaybeText,
});
export type PlaceDetails = v.InferOutput<typeof PlaceDetails>;

const Predictions = v.looseObject({ predictions: ifValid(validItems(PlacePrediction)) });
const Details = v.looseObject({ result: ifValid(PlaceDetails) });

// Addresses are stored in English, whatever the member's language.
const ADDRESS_LANGUAGE = 'en';

/** Address autocomplete and geocoding. Errors are reported, and the result is empty. */
export class AddressService {
  static async getAutocomplete(input: string): Promise<PlacePrediction[]> {
    if (!input) return [];
    const params = { input, language: ADDRESS_LANGUAGE };
    try {
      // An alert after every pause would keep the member from typing an address, which needs no suggestions.
      const { data } = await api.get(Endpoint.GOOGLE_PLACES, { params, ...quietly });
      return readBody(Predictions, data).predictions ?? [];
    } catch (error) {
      void ErrorReportingService.captureException(error);
      return [];
    }
  }

  static async getDetails(placeId: string): Promise<{ result?: PlaceDetails } | null> {
    const params = { place_id: placeId, language: ADDRESS_LANGUAGE };
    try {
      return readBody(Details, (await api.get(Endpoint.GOOGLE_PLACE_DETAILS, { params })).data);
    } catch (error) {
      void ErrorReportingService.captureException(error);
      return null;
    }
  }
}
