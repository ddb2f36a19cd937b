import type { Dispatch, SetStateAction } from 'react';
import { isEqual } from '@/utils/lists';
import { useKeptState } from './useKeptState';
import { useUnsaved } from './useUnsaved';

/**
 * What the member enters in a sheet: a `useState` that is not lost by accident (see `useUnsaved` and `useKeptState`).
 * Also returns the value with which the sheet has opened.
 *
 * @param name unique within the screen
 * @param isChanged whether the member would lose something
 */
export function useDraft<Value>(
  name: string,
  getOpened: () => Value,
  isChanged: (draft: Value, opened: Value) => boolean = (...values) => !isEqual(...values),
): [draft: Value, setDraft: Dispatch<SetStateAction<Value>>, opened: Value] {
  const [opened] = useKeptState(`${name} opened`, getOpened);
  const [draft, setDraft] = useKeptState(name, () => opened);
  useUnsaved(isChanged(draft, opened));
  return [draft, setDraft, opened];
}
