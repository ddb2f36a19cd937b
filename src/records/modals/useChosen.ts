import { asList, plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { useDraft } from '@/ui/hooks/useDraft';
import { isSameValue } from '../form/isSameValue';

/** What is chosen in the sheet of a field that takes several choices, tags or members. */
export function useChosen(field: FieldModel, value: unknown) {
  return useDraft(
    field.slug,
    () => asList(value).map(plainText),
    (...lists) => !isSameValue(field, ...lists),
  );
}
