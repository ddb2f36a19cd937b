import { NavigationRouteContext } from '@react-navigation/native';
import { type Dispatch, type SetStateAction, useContext, useEffect, useState } from 'react';
import { getOpeningKey } from '@/navigation/navigationRef';
import { isWorkWaiting } from '@/navigation/resumeWork';
import { SheetAround } from '../sheets/sheetAround';

/** By screen and name. */
const kept = new Map<string, unknown>();

/**
 * A `useState` for the content of sheets. It is kept while they are hidden below another screen, such as a profile or the
 * sign-in screen after the session has expired: then their content is unmounted.
 *
 * @param name unique within the screen
 */
export function useKeptState<Value>(
  name: string,
  getInitial: () => Value,
): [Value, Dispatch<SetStateAction<Value>>] {
  const route = useContext(NavigationRouteContext);
  const key = `${route && getOpeningKey(route.key)} ${name}`;
  const { dropWhenClosed } = useContext(SheetAround);
  const [value, setValue] = useState(() => (kept.has(key) ? (kept.get(key) as Value) : getInitial()));
  useEffect(() => void kept.set(key, value), [key, value]);
  useEffect(
    () => () => {
      if (!isWorkWaiting()) dropWhenClosed(() => kept.delete(key));
    },
    [key, dropWhenClosed],
  );
  return [value, setValue];
}
