/** The flag emoji of a two-letter country code; an empty string for anything else. */
export function emojiFlag(countryCode: string): string {
  if (!/^[A-Z]{2}$/.test(countryCode)) return '';
  // A flag is a pair of regional indicator symbols, one for each letter.
  return String.fromCodePoint(...[...countryCode].map((letter) => letter.charCodeAt(0) + 0x1f1a5));
}
