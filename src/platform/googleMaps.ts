import { Platform } from 'react-native';
import { PROVIDER_GOOGLE } from 'react-native-maps';
import { settings } from './settings';

const hasGoogleMaps = settings.GOOGLE_MAPS_API_KEY !== '';

export const mapProvider = hasGoogleMaps ? PROVIDER_GOOGLE : undefined;

/** Android only has Google Maps, which crashes the app when its API key is missing. */
export const canDrawMaps = hasGoogleMaps || Platform.OS === 'ios';
