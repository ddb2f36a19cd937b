import { useCallback, useState } from 'react';
import { getChanges } from '@/utils/getChanges';
import { useLatest } from '@/utils/useLatest';

/**
 * What the member enters in an editor, on top of the stored values: those that are not entered follow the changes of
 * others. A value that the member has set back counts as unchanged, unless it was sent before: the platform may have stored
 * it although the answer was lost.
 */
export function useEntered<Values extends object>(stored: Values) {
  const latest = useLatest(stored);
  const [replaced, setReplaced] = useState<Partial<Values>>({});
  const [entered, setEntered] = useState<Partial<Values>>({});
  const [sent, setSent] = useState<Partial<Values>>({});

  const enter = useCallback(
    (values: Partial<Values>) => {
      const keys = Object.keys(values) as (keyof Values)[];
      const before = Object.fromEntries(keys.map((key) => [key, latest.current[key]])) as Partial<Values>;
      setReplaced((earlier) => ({ ...before, ...earlier }));
      setEntered((earlier) => ({ ...earlier, ...values }));
    },
    [latest],
  );
  const unsent = Object.fromEntries(Object.entries(replaced).filter(([key]) => !(key in sent)));
  const changes = getChanges(unsent as Partial<Values>, entered);
  /** `changes` is what to save. Call `noteSent` before. */
  return { values: { ...stored, ...entered }, changes, enter, noteSent: () => setSent(changes) };
}
