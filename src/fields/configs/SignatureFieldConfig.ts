/*
 * Reduces a signature to whether it is signed, and uses that for its text, grouping and filtering.
 * A typed text or a picture is enough, and both are read from the single value behind a possible
 * list. Sorting and search look at the content itself.
 */
import { i18n } from '@/i18n/i18n';
import { FieldType } from '@/model/fields/FieldType';
import { SignatureGroup } from '@/model/reports/SignatureGroup';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { singleValue, textMember } from '../readValue';
import { matchesEmptiness } from '../textComparisons';

/** Either typed or drawn. */
export interface SignatureValue {
  text: string | null;
  image_base64: string | null;
  /** The strokes of the drawing. */
  drawing: unknown[];
}

function getTyped(value: unknown): string {
  return textMember(singleValue(value), 'text');
}

function getPicture(value: unknown): string {
  return textMember(singleValue(value), 'image_base64');
}

/**
 * The strokes in `drawing` are not consulted: a value with strokes but no picture or text counts
 * as unsigned.
 */
function isSigned(value: unknown): boolean {
  return Boolean(getTyped(value) || getPicture(value));
}

/**
 * The fallback is unused, because an empty value has a text of its own, the translated "unsigned".
 */
function getText(_field: unknown, _fallback: string, value: unknown): string {
  return i18n.t(isSigned(value) ? 'field-types.signature.signed' : 'field-types.signature.unsigned');
}

export const SignatureFieldConfig: FieldConfig = {
  name: FieldType.signaturefield,
  label: 'field-types.signature.title',
  icon: 'signature',
  hasDefaultTab: false,
  width: 172,
  getIconColor: iconColor('signaturefield'),
  getValue: getText,
  getStringValue: getText,
  /** Typed signatures sort before drawn ones. */
  sortValue: (_field, value) => {
    // The picture is tested first, so a value with both counts as drawn. By character code "-"
    // comes before "_", which sets the order; an unsigned value gives null.
    if (getPicture(value)) return `_${getPicture(value)}`;
    return getTyped(value) ? `-${getTyped(value)}` : null;
  },
  groupValue: (value) => (isSigned(value) ? SignatureGroup.Signed : SignatureGroup.Unsigned),
  // Not the signature itself, which may be a whole picture and differs when another record comes first.
  collapsedTitle: (_field, value) => (isSigned(value) ? SignatureGroup.Signed : ''),
  filterPredicate: ({ comparison }, _field, value) => matchesEmptiness(comparison, !isSigned(value)),
  // Only typed signatures can be found by text; a drawn one gives ''.
  findValue: (_field, _fallback, value) => getTyped(value),
  recordTitle: () => '',
  recordTemplate: (): SignatureValue => ({ drawing: [], image_base64: null, text: null }),
};
