import { Platform } from 'react-native';

export interface MapApp {
  name: string;
  /** A URL that shows the way to the point. */
  getUrl(latitude: number, longitude: number): string;
}

const googleMaps: MapApp = {
  name: 'Google Maps',
  getUrl: (latitude, longitude) =>
    `https://www.google.com/maps/dir/?api=1&destination=${latitude},${longitude}`,
};
const appleMaps: MapApp = {
  name: 'Apple Maps',
  getUrl: (latitude, longitude) => `https://maps.apple.com/?daddr=${latitude},${longitude}`,
};
/** Its scheme is declared in `app.json`. */
const waze: MapApp = {
  name: 'Waze',
  getUrl: (latitude, longitude) => `waze://?ll=${latitude},${longitude}&navigate=yes`,
};

/** The apps that may be installed. Web addresses can always be opened; for others, ask `canOpenUrl`. */
export const mapApps: readonly MapApp[] = Platform.select({
  ios: [googleMaps, appleMaps, waze],
  android: [googleMaps, waze],
  default: [googleMaps],
});
