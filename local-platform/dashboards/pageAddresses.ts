/** Stands in stored widgets for the origin of the platform's pages, whose port differs with each start. */
export const PAGES_ORIGIN = 'http://pages.localhost';

export function withPageAddresses<Value>(value: Value, pagesOrigin: string): Value {
  return JSON.parse(JSON.stringify(value).replaceAll(PAGES_ORIGIN, pagesOrigin)) as Value;
}
