/** The order in which people of the device's language expect texts; "item 2" stands before "item 10". */
export const compareTexts = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' }).compare;

// Collation is the dearest step of sorting, on Android above all. Texts of plain letters, digits and spaces
// are told apart by numbers that say the same.

/** Each is for up to ten letters and spaces, or for one whole number. NaN, which differs from nothing, says nothing. */
export const noTextKeys: readonly number[] = [NaN, NaN, NaN];
const LETTERS = 10;
const BASE = 29;
const SPACE = 1;
const DIGIT = 2;
const ZERO = '0'.charCodeAt(0);
const FIRST_LETTER = 3;
const LAST_PLAIN_CODE = 127;

const powers = Array.from({ length: LETTERS + 1 }, (_, exponent) => BASE ** exponent);

/** What only the collation can place. */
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

/** In some languages two letters make one, or stand elsewhere in the alphabet: there only the collation knows. */
function checkAlphabet(): boolean {
  const letters = [' ', '1', ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  const pairs = letters.flatMap((first) => (first === '1' ? first : letters.map((second) => first + second)));
  return pairs.every((pair, index) => index === 0 || compareTexts(pairs[index - 1]!, pair) < 0);
}

let hasPlainAlphabet: boolean | undefined;

/**
 * Numbers for the beginning of a text. The first that differs between two texts tells which stands first;
 * where none does, only the collation can tell.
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
    // A sign of another script may belong to what stands before it, and long numbers lose digits.
    if (text.charCodeAt(position) > LAST_PLAIN_CODE || key > Number.MAX_SAFE_INTEGER) return keys;
    keys[part] = key;
  }
  return keys;
}
