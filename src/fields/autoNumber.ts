import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { getLabels } from './labels';
import { plainText } from './readValue';

/** Sample numbers, indexed by the number of decimals. */
export const displayedValue = [
  '000',
  '000.0',
  '000.00',
  '000.000',
  '000.0000',
  '000.00000',
  '000.000000',
] as const;

/** The options of a precision picker. */
export const displayedPrecision = ['1', '1.0', '1.00', '1.000', '1.0000', '1.00000', '1.000000'] as const;

/** Strings of zeros, indexed by their length. */
export const displayedPercent = ['', '0', '00', '000', '0000', '00000', '000000'] as const;

/** The options for the first number of an auto-number field. */
export const displayedStaringNumber = ['1', '10', '100', '1000', 'Custom'] as const;

/** Pads the number with zeros to one digit more than `leadingZeros`. */
export function generateAutonumber(leadingZeros = 0, number: number | string = 0): string {
  return String(number).padStart(leadingZeros + 1, '0');
}

/** A record's auto number, formatted by the field's settings; an empty string when it has none yet. */
export function getAutonumberText(params: FieldParamsModel | undefined, value: unknown): string {
  const number = plainText(value);
  if (!number) return '';
  const { prefix, suffix } = getLabels({ field_type: 'autonumberfield', params: params ?? {} });
  return prefix + generateAutonumber(params?.leading_zeros ?? 0, number) + suffix;
}
