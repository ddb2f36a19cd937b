import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { hasLabel } from '@/model/fields/newChoice';

/**
 * The list without that status. The last one stays, and one of the others is always complete: due dates need it to tell
 * when work is done.
 */
export function removeSelectedChoice(
  choices: readonly ChoiceModel[],
  status: ChoiceModel,
): readonly ChoiceModel[] {
  if (choices.length <= 1) return choices;
  const index = choices.findIndex(({ value }) => value === status.value);
  const left = choices.filter(({ value }) => value !== status.value);
  // One that was added and left empty goes by itself: that must not change the others.
  const isUnused = !hasLabel(status) && !status.is_complete;
  if (isUnused || left.some((choice) => choice.is_complete)) return left;
  const next = left[Math.min(index, left.length - 1)];
  return left.map((choice) => (choice === next ? { ...choice, is_complete: true } : choice));
}
