import { useState } from 'react';
import { isEqual } from '@/utils/lists';

interface Rows {
  texts: readonly string[];
  keys: readonly number[];
  nextKey: number;
}

const noRows: Rows = { texts: [], keys: [], nextKey: 0 };

/** Each text keeps the key that it had, wherever it is now. A new one gets that of the text that it replaces, if any. */
export function followRows(before: Rows, texts: readonly string[]): Rows {
  const free = new Map(before.keys.map((key, place) => [key, before.texts[place]]));
  const take = (key: number | undefined) => (key !== undefined && free.delete(key) ? key : undefined);
  const find = (text: string) => {
    for (const [key, other] of free) if (other === text) return key;
    return undefined;
  };
  let { nextKey } = before;
  const keys = texts
    .map((text, place) => (text === before.texts[place] ? take(before.keys[place]) : undefined))
    .map((key, place) => key ?? take(find(texts[place]!)))
    .map((key, place) => key ?? take(before.keys[place]))
    .map((key) => key ?? nextKey++);
  return { texts, keys, nextKey };
}

/**
 * React keys for the inputs of a list whose entries have no id. Named by its position, an input would go on with the text
 * of another entry when one above it is removed, by this member or by others, and the next letter would get into that one.
 */
export function useRowKeys(texts: readonly string[]): readonly number[] {
  const [held, setHeld] = useState(() => followRows(noRows, texts));
  if (isEqual(held.texts, texts)) return held.keys;
  const rows = followRows(held, texts);
  setHeld(rows);
  return rows.keys;
}
