const SMALLEST_SIZE = 9;

/** The widths of bold characters as parts of the font size, rounded up. */
const characterWidths: { readonly [character: string]: number | undefined } = {
  ',': 0.32,
  '.': 0.32,
  ' ': 0.3,
  '%': 0.95,
};
const NARROW = 0.66;
const WIDE = 1;

function widthOf(character: string) {
  return characterWidths[character] ?? (character > '\u2E80' || /[mwMW]/.test(character) ? WIDE : NARROW);
}

/** The font size at which a number fits into a line, estimated from its characters: never above `size`. */
export function fitFontSize(text: string, size: number, width: number): number {
  const parts = [...text].reduce((sum, character) => sum + widthOf(character), 0);
  return Math.max(Math.min(size, Math.floor(width / parts)), SMALLEST_SIZE);
}
