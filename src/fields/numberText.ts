import { type NumberSettings, readNumber } from './readNumber';

/** The text of an input for a number. */
export interface NumberText {
  text: string;
  /** How many decimals the stored number has, as long as its point is still in the text. */
  storedDecimals?: number;
}

/** The text with which an input opens: the stored number, written with a point. */
export function openNumberText(stored: string): NumberText {
  return { text: stored, storedDecimals: stored.split('.')[1]?.length };
}

export function changeNumberText({ text: before, storedDecimals }: NumberText, text: string): NumberText {
  const [whole, fraction] = before.split('.');
  const [newWhole, newFraction] = text.split('.');
  const hasSamePoint = newFraction !== undefined && (newWhole === whole || newFraction === fraction);
  return hasSamePoint ? { text, storedDecimals } : { text };
}

/**
 * Like `readNumber`. The point of a stored number stays a decimal one in every region, with as many decimals behind it as
 * the number has: else one changed digit would make 12376 of 12.375.
 */
export function readNumberText({ text, storedDecimals }: NumberText, settings: NumberSettings) {
  if (storedDecimals === undefined) return readNumber(text, settings);
  const { decimals = Infinity } = settings;
  return readNumber(text, { ...settings, decimals: Math.max(decimals, storedDecimals) }, '.');
}

/** Adds or removes the minus sign of a number text. */
export function toggleMinus(text: string): string {
  return /[-−]/.test(text) ? text.replace(/[-−]/, '') : `-${text}`;
}
