import { NavigationRouteContext } from '@react-navigation/native';
import { type Dispatch, type SetStateAction, useContext, useEffect, useState } from 'react';
import { isWorkWaiting } from '@/navigation/resumeWork';

/** By screen and name. */
const kept = new Map<string, unknown>();

/**
 * A `useState` for the content of sheets that outlives the session: when it expires, sheets are hidden below the sign-in
 * screen, and their content is unmounted.
 *
 * @param name unique within the screen
 */
export function useKeptState<Value>(
  name: string,
  getInitial: () => Value,
): [Value, Dispatch<SetStateAction<Value>>] {
  const key = `${useContext(NavigationRouteContext)?.key} ${name}`;
  const [value, setValue] = useState(() => (kept.has(key) ? (kept.get(key) as Value) : getInitial()));
  useEffect(() => void kept.set(key, value), [key, value]);
  useEffect(
    () => () => {
      if (!isWorkWaiting()) kept.delete(key);
    },
    [key],
  );
  return [value, setValue];
}
