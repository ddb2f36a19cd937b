/** The text with a decimal point, or undefined if it is not a number or the start of one. */
export function cleanDistance(text: string): string | undefined {
  // Many numeric keyboards only have a comma.
  const cleaned = text.replace(',', '.');
  return /^\d*\.?\d*$/.test(cleaned) ? cleaned : undefined;
}

/** The number to store: 0 for an empty text, null for a single decimal point. */
export function readDistance(text: string): number | null {
  const distance = Number(text);
  return Number.isNaN(distance) ? null : distance;
}
