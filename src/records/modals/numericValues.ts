/** A stored amount as it is edited: without decimals that say nothing. */
export function formatNumericField(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  const [whole = '', decimals] = value.split('.');
  return Number(decimals) ? `${whole}.${decimals}` : whole;
}

/** What a slider input holds: a whole number, nothing, or a number of which only the minus is typed. */
export type SliderDraft = number | string;

/** Where the slider stands: inside its ends; nothing while there is no number. */
export function normalizeSliderValue(value: SliderDraft | null | undefined, min: number, max: number) {
  const number = typeof value === 'string' ? Number.parseInt(value, 10) : value;
  if (number == null || Number.isNaN(number)) return undefined;
  return Math.min(Math.max(number, min), max);
}
