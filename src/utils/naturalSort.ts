const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });

/** A copy sorted as people read: "Plan 9" before "Plan 10", and neither case nor accents count. */
export function naturalSort<T>(list: readonly T[], getName: (item: T) => string): T[] {
  return [...list].sort((a, b) => collator.compare(getName(a), getName(b)));
}
