import { trimTyped } from './typedTexts';

/**
 * Accents and the like as characters of their own, beside the letter that they belong to. Copied texts and file names have
 * them, keyboards rarely type them.
 */
const ACCENTS = '\\u0300-\\u036F\\u3099\\u309A\\u1100-\\u11FF';
/** The wide letters and digits of Japanese keyboards, narrow Katakana, and the joined letters of texts from a PDF file. */
const OTHER_SHAPES = '\\uFF01-\\uFFEE\\uFB00-\\uFB06';
const DASHES = '\\u2010-\\u2015\\u2212';
const OTHER_BLANKS = '\\t-\\r\\u00A0\\u2000-\\u200A\\u2028\\u2029\\u202F\\u3000';

const accents = new RegExp(`[${ACCENTS}]`);
const otherShapes = new RegExp(`[${OTHER_SHAPES}]+`, 'g');
const dashes = new RegExp(`[${DASHES}]`, 'g');
// A single class, because most texts have none of them, and all of their characters are looked at.
const unusual = new RegExp(`[${ACCENTS}${OTHER_SHAPES}${DASHES}${OTHER_BLANKS}İ‘’“”]|  `);

/**
 * A text in the form in which searches and filters compare it: without regard to capitals, with straight quotes, plain
 * dashes, and single, plain blanks. iPhones type curly quotes and long dashes, copied texts have blanks where no line may
 * break, and browsers show several blanks or a line break as one blank.
 */
export function toSearchText(text: string): string {
  const lowerCase = text.toLowerCase();
  // Searches call this for every value, and phones take much longer to replace than to look.
  if (!unusual.test(text)) return lowerCase;
  const plain = lowerCase
    .replace(/[‘’]/g, "'")
    .replace(/[“”]/g, '"')
    .replace(dashes, '-')
    .replace(/\s+/g, ' ')
    .replace(otherShapes, (letters) => letters.normalize('NFKC'));
  // The small letter of the Turkish "İ" is an "i" with one more dot.
  return accents.test(plain) ? plain.replaceAll('i\u0307', 'i').normalize() : plain;
}

/** What the member searches for. Phone keyboards add a blank behind a suggested word. */
export function toQuery(typed: string): string {
  return trimTyped(toSearchText(typed));
}

/**
 * Every search in a list uses this: returns whether one of an item's texts contains what the member has typed, or starts
 * with it.
 */
export function createMatcher(typed: string, way: 'includes' | 'startsWith' = 'includes') {
  const query = toQuery(typed);
  return (...texts: readonly (string | null | undefined)[]): boolean =>
    !query || texts.some((text) => text && toSearchText(text)[way](query));
}
