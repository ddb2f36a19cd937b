const NUMBERED_COPY = /Copy\s\d+$/;

function isNumber(word: string): boolean {
  return word.trim() !== '' && !Number.isNaN(Number(word));
}

/** "Report" becomes "Report Copy", then "Report Copy 1", "Report Copy 2" and so on. */
export function getCopyName(name: string): string {
  const words = name.split(' ');
  const last = words.at(-1)!;
  if (words.length > 1 && last === 'Copy') return `${name} 1`;
  if (words.length > 1 && isNumber(last) && words.at(-2) === 'Copy') {
    return `${words.slice(0, -1).join(' ')} ${Number(last) + 1}`;
  }
  return `${name} Copy`;
}

/** One more than the highest number among the existing copies; gaps are not filled. */
export function getUniqueCopyName(name: string, existingNames: readonly string[] = []): string {
  const candidate = getCopyName(name);
  if (!existingNames.includes(candidate)) return candidate;

  const base = candidate.replace(NUMBERED_COPY, 'Copy');
  const family = existingNames.filter(
    (existing) =>
      existing === base || (existing.startsWith(base) && /^\s\d+$/.test(existing.slice(base.length))),
  );
  const numberOf = (existing: string) => Number(existing.split(' ').at(-1) || NaN);
  const numbered = family.filter((existing) => !Number.isNaN(numberOf(existing)));
  if (!numbered.length) return getCopyName(family[0] ?? candidate);
  return getCopyName(numbered.reduce((best, next) => (numberOf(next) > numberOf(best) ? next : best)));
}

/** The first free number for a new table named like the others ("Table 1", "Table 2"). */
export function getUniqueApplicationIndex(existingNames: readonly string[] = [], name: string): number {
  const base = name.replace(/\d/g, '');
  let index = 1;
  while (existingNames.includes(`${base}${index}`)) index += 1;
  return index;
}
