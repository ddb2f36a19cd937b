type QueryValue = string | number | boolean;
export type QueryPairs = Record<string, QueryValue | readonly QueryValue[] | null | undefined>;

/**
 * Appends query parameters to a path, in the given order. A list repeats the parameter; null and undefined are omitted.
 * `query('accounts/', { fields: ['slug', 'name'] })` gives "accounts/?fields=slug&fields=name".
 */
export function query(path: string, pairs: QueryPairs): string {
  const texts = Object.entries(pairs).flatMap(([name, value]) =>
    [value ?? []].flat().map((entry) => `${encodeURIComponent(name)}=${encodeURIComponent(entry)}`),
  );
  if (texts.length === 0) return path;
  return `${path}${path.includes('?') ? '&' : '?'}${texts.join('&')}`;
}

/** The query parameter that limits the response to these fields. */
export function buildFilterFields(fields?: readonly string[], prefix = '?'): string {
  return fields ? prefix + fields.map((field) => `fields=${field}`).join('&') : '';
}
