import { useCallback, useState } from 'react';
import { getChanges } from '@/utils/getChanges';
import { useLatest } from '@/utils/useLatest';

/**
 * What the member enters in an editor, on top of the stored values: those that are not entered follow the changes of
 * others. A value that the member has set back counts as unchanged.
 */
export function useEntered<Values extends object>(stored: Values) {
  const latest = useLatest(stored);
  const [replaced, setReplaced] = useState<Partial<Values>>({});
  const [entered, setEntered] = useState<Partial<Values>>({});

  const enter = useCallback(
    (values: Partial<Values>) => {
      const keys = Object.keys(values) as (keyof Values)[];
      const before = Object.fromEntries(keys.map((key) => [key, latest.current[key]])) as Partial<Values>;
      setReplaced((earlier) => ({ ...before, ...earlier }));
      setEntered((earlier) => ({ ...earlier, ...values }));
    },
    [latest],
  );
  /** `changes` is what to save. */
  return { values: { ...stored, ...entered }, changes: getChanges(replaced, entered), enter };
}
