/** The flag of a two-letter country code, the empty text for anything else. */
export function emojiFlag(countryCode: string): string {
  if (!/^[A-Z]{2}$/.test(countryCode)) return '';
  // Each letter has a twin among the regional indicators, and two of these make a flag.
  return String.fromCodePoint(...[...countryCode].map((letter) => letter.charCodeAt(0) + 0x1f1a5));
}
