/** The order in which people of the device's language expect texts; "item 2" stands before "item 10". */
export const compareTexts = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' }).compare;

// Collation is the dearest step of sorting, on Android above all. Most texts differ within their first
// letters, and these fit into one number that says the same.

const LETTERS = 10;
const BASE = 29;
const SPACE = 1;
const DIGIT = 2;
const A = 'a'.charCodeAt(0);

function getWeight(code: number): number {
  if (code >= 97 && code <= 122) return code - 94;
  if (code >= 65 && code <= 90) return code - 62;
  if (code === 32) return SPACE;
  return code >= 48 && code <= 57 ? DIGIT : NaN;
}

/** In some languages two letters make one, or stand elsewhere in the alphabet: there only the collation knows. */
function checkAlphabet(): boolean {
  const letters = [' ', '1', ...Array.from({ length: 26 }, (_, index) => String.fromCharCode(A + index))];
  const pairs = letters.flatMap((first) => (first === '1' ? first : letters.map((second) => first + second)));
  return pairs.every((pair, index) => index === 0 || compareTexts(pairs[index - 1]!, pair) < 0);
}

let hasPlainAlphabet: boolean | undefined;

/**
 * A number for the first letters of a text: where the numbers of two texts differ, so do the texts, and in
 * the same direction. NaN, which differs from nothing, for a text that only the collation can place.
 */
export function getLeadingLetters(text: string): number {
  hasPlainAlphabet ??= checkAlphabet();
  if (!hasPlainAlphabet) return NaN;
  let letters = 0;
  let hasEnded = false;
  for (let position = 0; position < LETTERS; position++) {
    const weight: number = hasEnded || position >= text.length ? 0 : getWeight(text.charCodeAt(position));
    letters = letters * BASE + weight;
    // Digits count as a whole number, however long it is.
    hasEnded ||= weight === DIGIT;
  }
  return letters;
}
