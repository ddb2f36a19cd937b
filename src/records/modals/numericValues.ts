/** A stored amount for editing: without trailing zeros. */
export function formatNumericField(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  const [whole = '', decimals] = value.split('.');
  return Number(decimals) ? `${whole}.${decimals}` : whole;
}

/** The slider's position, clamped to its range; undefined when there is no number. */
export function normalizeSliderValue(value: number | string | null | undefined, min: number, max: number) {
  const number = typeof value === 'string' ? Number.parseInt(value, 10) : value;
  if (number == null || Number.isNaN(number)) return undefined;
  return Math.min(Math.max(number, min), max);
}
