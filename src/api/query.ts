type QueryValue = string | number | boolean;
export type QueryPairs = Record<string, QueryValue | readonly QueryValue[] | null | undefined>;

/**
 * Adds query pairs to a path, in their order. A list gives one pair an entry; null and undefined give none.
 * `query('accounts/', { fields: ['slug', 'name'] })` gives "accounts/?fields=slug&fields=name".
 */
export function query(path: string, pairs: QueryPairs): string {
  const texts = Object.entries(pairs).flatMap(([name, value]) =>
    [value ?? []].flat().map((entry) => `${encodeURIComponent(name)}=${encodeURIComponent(entry)}`),
  );
  if (texts.length === 0) return path;
  return `${path}${path.includes('?') ? '&' : '?'}${texts.join('&')}`;
}

/** The projection that asks the server for these fields alone. */
export function buildFilterFields(fields?: readonly string[], prefix = '?'): string {
  return fields ? prefix + fields.map((field) => `fields=${field}`).join('&') : '';
}
