import { trimTyped } from '@/utils/typedTexts';
import type { FieldModel } from './FieldModel';

/** Whether a field may have this label: another one of the same name could not be told apart. */
export function isLabelFree(
  label: string,
  structure: readonly (Pick<FieldModel, 'label'> & { slug?: string })[],
  ownSlug?: string,
): boolean {
  const normalize = (text: string) => trimTyped(text).toLowerCase();
  const wanted = normalize(label);
  return (
    wanted !== '' &&
    !structure.some((other) => (!ownSlug || other.slug !== ownSlug) && normalize(other.label) === wanted)
  );
}
