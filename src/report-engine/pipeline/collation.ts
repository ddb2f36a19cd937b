/** Sorts texts by the rules of the device's language; "item 2" comes before "item 10". */
export const compareTexts = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' }).compare;

// Collation is the most expensive step of sorting, especially on Android. Texts of plain letters, digits and
// spaces are compared by numeric keys first, which give the same order.

/**
 * Each key encodes up to ten letters and spaces, or one whole number. NaN means unknown: it compares as
 * equal.
 */
export const noTextKeys: readonly number[] = [NaN, NaN, NaN];
const LETTERS = 10;
const BASE = 29;
const SPACE = 1;
const DIGIT = 2;
const ZERO = '0'.charCodeAt(0);
const FIRST_LETTER = 3;
const LAST_PLAIN_CODE = 127;

const powers = Array.from({ length: LETTERS + 1 }, (_, exponent) => BASE ** exponent);

/** Characters that only the collator can order. */
const UNKNOWN = 255;

const weights = Uint8Array.from({ length: LAST_PLAIN_CODE + 1 }, (_, code) => {
  const character = String.fromCharCode(code);
  if (character === ' ') return SPACE;
  if (/\d/.test(character)) return DIGIT;
  return /[a-z]/i.test(character) ? FIRST_LETTER + parseInt(character, 36) - 10 : UNKNOWN;
});

function isDigit(code: number): boolean {
  return code >= ZERO && code < ZERO + 10;
}

/**
 * In some languages two letters count as one, or letters have a different order: there, only the collator is
 * correct.
 */
function checkAlphabet(): boolean {
  const letters = [' ', '1', ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  const pairs = letters.flatMap((first) => (first === '1' ? first : letters.map((second) => first + second)));
  return pairs.every((pair, index) => index === 0 || compareTexts(pairs[index - 1]!, pair) < 0);
}

let hasPlainAlphabet: boolean | undefined;

/**
 * Numeric keys for the beginning of a text. The first key that differs decides the order of two texts; if
 * none does, use the collator.
 */
export function getTextKeys(text: string): readonly number[] {
  hasPlainAlphabet ??= checkAlphabet();
  if (!hasPlainAlphabet) return noTextKeys;
  const keys = noTextKeys.slice();
  let isNumberNext = false;
  let position = 0;
  for (let part = 0; part < keys.length; part++) {
    let key = 0;
    if (isNumberNext) {
      for (; isDigit(text.charCodeAt(position)); position++) {
        key = key * 10 + text.charCodeAt(position) - ZERO;
      }
      isNumberNext = false;
    } else {
      let letter = 0;
      for (; letter < LETTERS && position < text.length && !isNumberNext; letter++) {
        const code = text.charCodeAt(position);
        const weight = code <= LAST_PLAIN_CODE ? weights[code]! : UNKNOWN;
        if (weight === UNKNOWN) return keys;
        key = key * BASE + weight;
        if (weight === DIGIT) isNumberNext = true;
        else position++;
      }
      key *= powers[LETTERS - letter]!;
    }
    // A character of another script may combine with the one before it, and long numbers lose precision.
    if (text.charCodeAt(position) > LAST_PLAIN_CODE || key > Number.MAX_SAFE_INTEGER) return keys;
    keys[part] = key;
  }
  return keys;
}
