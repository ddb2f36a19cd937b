import { Colors } from './Colors';

/** A row for each hue: dark, base, washed, extra-washed. */
export const pickerColors: readonly (readonly string[])[] = [
  [Colors.dBlue, Colors.bBlue, Colors.wBlue, Colors.dwBlue],
  [Colors.dLightBlue, Colors.bLightBlue, Colors.wLightBlue, Colors.dwLightBlue],
  [Colors.dGreen, Colors.bGreen, Colors.wGreen, Colors.dwGreen],
  [Colors.dRed, Colors.bRed, Colors.wRed, Colors.dwRed],
  [Colors.dOrange, Colors.bOrange, Colors.wOrange, Colors.dwOrange],
  [Colors.dYellow, Colors.bYellow, Colors.wYellow, Colors.dwYellow],
  [Colors.dPurple, Colors.bPurple, Colors.wPurple, Colors.dwPurple],
  [Colors.dPink, Colors.bPink, Colors.wPink, Colors.dwPink],
  [Colors.dTeal, Colors.bTeal, Colors.wTeal, Colors.dwTeal],
  [Colors.dGrey, Colors.bGrey, Colors.wGrey, Colors.dwGrey],
];

const byRow = pickerColors.flat();
const byColumn = [0, 1, 2, 3].flatMap((column) => pickerColors.map((row) => row[column] ?? ''));

const washedColors = new Map<string, string>([
  ...pickerColors.slice(0, -1).flatMap(([dark = '', base = '', washed = '']): [string, string][] => [
    [dark, washed],
    [base, washed],
  ]),
  // The colour pickers offer a darker grey than the palette.
  [Colors.custom18, Colors.wGrey],
  [Colors.bGrey, Colors.wGrey],
]);

/** The palette without the colours in use. */
export function getFreeColors(used: readonly string[]): string[] {
  return byRow.filter((color) => !used.includes(color));
}

/** The next unused colour for a new choice: all dark ones come first. */
export function followingColor(used: readonly string[]): string | undefined {
  return byColumn.find((color) => !used.includes(color));
}

/** The lighter variant of a colour; white when it has none. */
export function getWashedColor(color: string): string {
  return washedColors.get(color) ?? Colors.custom1;
}

/** Whether it is one of the two light colours of its row. */
export function isWashed(color: string): boolean {
  const row = pickerColors.find((colors) => colors.includes(color));
  return row !== undefined && row.indexOf(color) >= 2;
}
