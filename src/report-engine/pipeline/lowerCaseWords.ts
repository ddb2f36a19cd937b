const MARKS = /[\u0300-\u036f]/g;
const APOSTROPHES = /['\u2019]/g;
/** Acronyms, words with or without a capital, digits, or letters of another script. */
const WORDS = /[A-Z]+(?![a-z])|[A-Z]?[a-z]+|\d+|[\u00c0-\u1fff\u2070-\u2fff\u3040-\uffff]+/g;

/**
 * "Crème-brûlée 2go" becomes "creme brulee 2 go": normalises texts, to compare them without case, accents and
 * punctuation.
 */
export function lowerCaseWords(text: string): string {
  const plain = text.normalize('NFD').replace(MARKS, '').replace(APOSTROPHES, '');
  return (plain.match(WORDS) ?? []).join(' ').toLowerCase();
}
