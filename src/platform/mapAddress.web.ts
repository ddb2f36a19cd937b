/** Browsers have no map app, so this is the URL of a map web site. */
export function getMapAddress(latitude: string, longitude: string, _search: string): string {
  return `https://www.google.com/maps/search/?api=1&query=${latitude},${longitude}`;
}
