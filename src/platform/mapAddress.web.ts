/** Browsers have no map app: a map site shows the place. */
export function getMapAddress(latitude: string, longitude: string, _search: string): string {
  return `https://www.google.com/maps/search/?api=1&query=${latitude},${longitude}`;
}
