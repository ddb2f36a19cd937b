import { formatDecimal } from '@/fields/decimals';

/** A calculated number where other values are drawn as a bar or symbols; an empty string when there is none. */
export function formatResult(value: unknown): string {
  return formatDecimal(formatDecimal(value, { decimals: 2 }));
}
