import { useCallback, useState } from 'react';
import { getChanges } from '@/utils/getChanges';
import { useLatest } from '@/utils/useLatest';

/**
 * What the member enters in an editor, on top of the stored values: those that are not entered follow the changes of
 * others. A value that the member has set back to what is stored counts as not entered, unless it was sent before: the
 * platform may have stored it although the answer was lost.
 */
export function useEntered<Values extends object>(stored: Values) {
  const [changes, setChanges] = useState<Partial<Values>>({});
  const [sent, setSent] = useState<Partial<Values>>({});
  const unsent = Object.fromEntries(Object.entries(stored).filter(([key]) => !(key in sent)));
  const latest = useLatest(unsent as Partial<Values>);

  const enter = useCallback(
    (values: Partial<Values>) =>
      setChanges((earlier) => getChanges<Partial<Values>>(latest.current, { ...earlier, ...values })),
    [latest],
  );
  /** `changes` is what to save. Call `noteSent` before. */
  return { values: { ...stored, ...changes }, changes, enter, noteSent: () => setSent(changes) };
}
