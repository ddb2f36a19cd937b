import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { plainText } from './readValue';

/** Sample numbers by count of decimals. */
export const displayedValue = [
  '000',
  '000.0',
  '000.00',
  '000.000',
  '000.0000',
  '000.00000',
  '000.000000',
] as const;

/** The entries of a precision picker. */
export const displayedPrecision = ['1', '1.0', '1.00', '1.000', '1.0000', '1.00000', '1.000000'] as const;

/** A run of so many zeros. */
export const displayedPercent = ['', '0', '00', '000', '0000', '00000', '000000'] as const;

/** What an auto number field can start from. */
export const displayedStaringNumber = ['1', '10', '100', '1000', 'Custom'] as const;

/** The number with zeros in front, one digit wider than the count of leading zeros. */
export function generateAutonumber(leadingZeros = 0, number: number | string = 0): string {
  return String(number).padStart(leadingZeros + 1, '0');
}

/** A record's number as the field's settings want it written, the empty text before there is one. */
export function getAutonumberText(params: FieldParamsModel | undefined, value: unknown): string {
  const number = plainText(value);
  if (!number) return '';
  const { include_labels: hasLabels, prefix, suffix, leading_zeros: leadingZeros } = params ?? {};
  const text = generateAutonumber(leadingZeros ?? 0, number);
  return hasLabels ? `${prefix ?? ''}${text}${suffix ?? ''}` : text;
}
