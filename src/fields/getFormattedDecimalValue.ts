interface DecimalOptions {
  thousandSeparator?: boolean;
  /** While the member types, separators stay away and a point just typed stays. */
  isOnChange?: boolean;
  allowNegative?: boolean;
  /** Decimals are cut, never rounded; 2 when not given, none for null. */
  decimalScale?: number | null;
  /** The most whole digits while typing. */
  maxLength?: number;
}

/** The text of a decimal number, for display and for inputs. */
export function getFormattedDecimalValue(
  value: string | number | null | undefined,
  {
    thousandSeparator = false,
    isOnChange = false,
    allowNegative = true,
    decimalScale = 2,
    maxLength,
  }: DecimalOptions = {},
): string {
  if (!value) return '';
  const text = String(value);
  const [whole = '', fraction = ''] = text.replaceAll(/[-,]/g, '').split('.');
  const sign = allowNegative && text.includes('-') ? '-' : '';
  const decimals = decimalScale && text.includes('.') ? `.${fraction.slice(0, decimalScale)}` : '';
  return sign + formatWhole(whole, thousandSeparator && !isOnChange, maxLength) + decimals;
}

function formatWhole(whole: string, thousandSeparator: boolean, maxLength: number | undefined): string {
  if (thousandSeparator) return whole.replaceAll(/\D/g, '').replaceAll(/\B(?=(\d{3})+$)/g, ',');
  return maxLength && whole.length > maxLength ? whole.slice(0, -1) : whole;
}
