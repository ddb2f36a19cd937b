function isNumber(word: string): boolean {
  return word.trim() !== '' && !Number.isNaN(Number(word));
}

/** Names of tables, fields, views and solutions are no longer than this. */
const LONGEST_NAME = 50;

/** Leaves room for " Copy" and a number. */
export function shortenForCopy(name: string, copy: string): string {
  const room = LONGEST_NAME - copy.length - ' 99 '.length;
  const [ending = ''] = / \S+( \d+)?$/.exec(name) ?? [];
  const copied = ending.split(' ')[1] === copy ? ending : '';
  const original = name.slice(0, name.length - copied.length);
  if (original.length <= room) return name;
  // Half of an emoji would be shown as a replacement character.
  const beginning = original.slice(0, room).replace(/[\uD800-\uDBFF]$/, '');
  return beginning.trimEnd() + copied;
}

/**
 * "Report" becomes "Report Copy", then "Report Copy 1", "Report Copy 2" and so on.
 *
 * @param copy the word "Copy" in the member's language
 */
export function getCopyName(name: string, copy = 'Copy'): string {
  const words = name.split(' ');
  const last = words.at(-1)!;
  if (words.length > 1 && last === copy) return `${name} 1`;
  if (words.length > 1 && isNumber(last) && words.at(-2) === copy) {
    return `${words.slice(0, -1).join(' ')} ${Number(last) + 1}`;
  }
  return `${name} ${copy}`;
}

/** One more than the highest number among the existing copies; gaps are not filled. */
export function getUniqueCopyName(
  name: string,
  existingNames: readonly string[] = [],
  copy = 'Copy',
): string {
  const candidate = getCopyName(shortenForCopy(name, copy), copy);
  if (!existingNames.includes(candidate)) return candidate;

  const withoutNumber = candidate.replace(/\s\d+$/, '');
  const base = withoutNumber.endsWith(copy) ? withoutNumber : candidate;
  const family = existingNames.filter(
    (existing) =>
      existing === base || (existing.startsWith(base) && /^\s\d+$/.test(existing.slice(base.length))),
  );
  const numberOf = (existing: string) => Number(existing.split(' ').at(-1) || NaN);
  const numbered = family.filter((existing) => !Number.isNaN(numberOf(existing)));
  if (!numbered.length) return getCopyName(family[0] ?? candidate, copy);
  return getCopyName(
    numbered.reduce((best, next) => (numberOf(next) > numberOf(best) ? next : best)),
    copy,
  );
}

/** The first free number for a new table named like the others ("Table 1", "Table 2"). */
export function getUniqueApplicationIndex(existingNames: readonly string[] = [], name: string): number {
  const base = name.replace(/\d/g, '');
  let index = 1;
  while (existingNames.includes(`${base}${index}`)) index += 1;
  return index;
}
