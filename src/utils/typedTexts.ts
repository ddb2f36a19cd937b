/**
 * A typed address, colour or number without blanks at its ends, and without the invisible marks that copied texts have for
 * the direction of writing. Not for names and other texts: there, such marks join emojis and letters.
 */
export function withoutMarks(text: string): string {
  return text.replace(/\p{Cf}/gu, '').trim();
}

/** Blanks, and characters without a width. Not those that end the flags of Scotland and others. */
const EDGE = String.raw`\s\u00AD\u061C\u180E\u200B-\u200F\u202A-\u202E\u2060-\u206F\uFEFF`;
const TRIMMED = new RegExp(`^[${EDGE}]*([^]*[^${EDGE}])?`);

/**
 * A typed or pasted text as it is stored. Phone keyboards add a blank behind a suggested word, and copied texts begin with
 * marks that nobody sees, with which a name would stand in a list twice. Inside a text, such marks join emojis.
 */
export function trimTyped(text: string | null | undefined): string {
  return TRIMMED.exec(text ?? '')?.[1] ?? '';
}

/** The same for each text of a form. */
export function trimTexts<Values extends object>(values: Values): Values {
  const trimmed = Object.entries(values).map(([name, value]) => [
    name,
    typeof value === 'string' ? trimTyped(value) : value,
  ]);
  return Object.fromEntries(trimmed) as Values;
}

const DIGIT = /\p{Nd}/u;

/** The digits of every script follow each other from 0 to 9. */
function toLatinDigit(digit: string): string {
  const code = digit.codePointAt(0)!;
  let first = code;
  while (DIGIT.test(String.fromCodePoint(first - 1))) first -= 1;
  return String((code - first) % 10);
}

/**
 * A typed number or phone number in the characters that an English keyboard has for it: digits of all scripts, full-width
 * marks, dashes, apostrophes and blanks. Normalizing the whole text would make 52 of "5²".
 */
export function toPlainCharacters(text: string): string {
  return (
    withoutMarks(text)
      .replace(/[\uFF01-\uFF5E\uFFE0-\uFFE6]/g, (sign) => sign.normalize('NFKC'))
      .replace(/\p{Nd}/gu, toLatinDigit)
      .replace(/[\u2010-\u2015\u2212\uFE58\uFE63]/g, '-')
      .replace(/[‘’ʼ´`]/g, "'")
      // The Arabic decimal sign, the only one on number pads with Arabic digits, and the sign between thousands.
      .replace(/٫/g, '.')
      .replace(/٬/g, ',')
      .replace(/\s/g, ' ')
  );
}
