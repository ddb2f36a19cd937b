/*
 * Builds a label for a field's copy from the field's own label and the labels already in the
 * structure.
 */
import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { generateAppFieldLabel } from '@/model/fields/newField';
import { shortenForCopy } from '@/utils/copyNames';

/** "Budget" becomes "Budget Copy", then "Budget Copy 1", "Budget Copy 2" and so on. */
export function getCopyLabel({ label, field_type }: FieldModel, structure: readonly FieldModel[]): string {
  const word = i18n.t('common.copy');
  const name = shortenForCopy(label, word);
  // A copy of a copy gets no second word: "Budget Copy 2" loses its number below and is numbered
  // anew.
  const copy = name.includes(word) ? name : `${name} ${word}`;
  return generateAppFieldLabel(
    copy.replace(/(^|\D)\d+$/, (_, before: string) => before.trim()),
    [...structure],
    field_type,
    true,
  );
}
