/**
 * A typed address, colour or number without blanks at its ends, and without the invisible marks that copied texts have for
 * the direction of writing. Not for names and other texts: there, such marks join emojis and letters.
 */
export function withoutMarks(text: string): string {
  return text.replace(/\p{Cf}/gu, '').trim();
}

/** Phone keyboards add a blank behind a suggested word: drops it from each text of a form. */
export function trimTexts<Values extends object>(values: Values): Values {
  const trimmed = Object.entries(values).map(([name, value]) => [
    name,
    typeof value === 'string' ? value.trim() : value,
  ]);
  return Object.fromEntries(trimmed) as Values;
}
