const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });

/** Returns a copy in natural order: "Plan 9" before "Plan 10", ignoring case and accents. */
export function naturalSort<T>(list: readonly T[], getName: (item: T) => string): T[] {
  return [...list].sort((a, b) => collator.compare(getName(a), getName(b)));
}
