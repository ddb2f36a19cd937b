import { numberText } from '@/fields/numberComparisons';

interface DecimalFormat {
  /** Exactly so many; without it those that the number has. */
  decimals?: number | null;
  hasSeparator?: boolean;
  prefix?: string | null;
  suffix?: string | null;
  hasSign?: boolean;
}

const MAX_DECIMALS = 20;

const formatters = new Map<string, Intl.NumberFormat>();

function getFormatter(decimals: number | null | undefined, useGrouping: boolean): Intl.NumberFormat {
  const key = `${decimals}${useGrouping}`;
  let formatter = formatters.get(key);
  if (!formatter) {
    const count =
      decimals == null ? undefined : Math.min(Math.max(Math.trunc(decimals) || 0, 0), MAX_DECIMALS);
    formatter = new Intl.NumberFormat('en-US', {
      minimumFractionDigits: count ?? 0,
      maximumFractionDigits: count ?? MAX_DECIMALS,
      useGrouping,
    });
    formatters.set(key, formatter);
  }
  return formatter;
}

/** A number as cells write it: "," between thousands, "." before decimals; the empty text for anything else. */
export function formatDecimal(
  value: unknown,
  { decimals, hasSeparator = false, prefix, suffix, hasSign = true }: DecimalFormat,
): string {
  const text = numberText(value);
  if (!text) return '';
  const number = getFormatter(decimals, hasSeparator).format(Number(text));
  // What rounds to zero has no sign.
  const sign = hasSign && number.startsWith('-') && /[1-9]/.test(number) ? '-' : '';
  return `${sign}${prefix ?? ''}${number.replace('-', '')}${suffix ?? ''}`;
}
