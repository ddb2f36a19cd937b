import type { Choice, Field } from '../data/types.ts';

/** The choices in the settings of a field. */
export function choicesOf(params: Field['params'] | undefined) {
  return (params?.choices ?? []) as Choice[];
}

/** The choice that an entry of a value names: select fields store its id, status fields an object with the id. */
export function choiceOf(params: Field['params'] | undefined, entry: unknown) {
  const id = typeof entry === 'object' && entry ? (entry as { value?: unknown }).value : entry;
  return choicesOf(params).find(({ value }) => value === id);
}
