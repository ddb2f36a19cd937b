import type { Choice, Field } from '../data/types.ts';

/** The choices in the settings of a field. */
export function choicesOf(params: Field['params'] | undefined) {
  return (params?.choices ?? []) as Choice[];
}

export function choiceOf(params: Field['params'] | undefined, id: unknown) {
  return choicesOf(params).find(({ value }) => value === id);
}
