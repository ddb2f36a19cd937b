/** An empty dictionary, in which nothing is found but what was put there. */
export function createDictionary<Entry>(): Record<string, Entry> {
  return Object.create(null);
}

/**
 * The entry of a table by a name that comes from outside. Plain indexing would also find what every object has, such
 * as "constructor".
 */
export function lookUp<Table extends object>(table: Table, name: unknown): Table[keyof Table] | undefined {
  const isName = typeof name === 'string' || typeof name === 'number';
  return isName && Object.hasOwn(table, name) ? table[name as keyof Table] : undefined;
}
