/** Blanks, and characters without a width: phones copy numbers with marks for the direction of writing. */
const INVISIBLE = /[\s\p{Cf}]/gu;

/** What the app itself shows beside numbers. */
const UNITS = /^(-?)\p{Sc}|[\p{Sc}%]$/gu;

/**
 * A typed number without what does not belong to it. Not for names and other texts: there, invisible characters join
 * emojis and letters.
 */
export function cleanTyped(text: string): string {
  return text.replace(INVISIBLE, '').replace(UNITS, '$1');
}
