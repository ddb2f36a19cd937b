import { allowsSeveral } from '@/model/fields/missingSettings';
import { type MergeProperty, mergeLists } from '@/utils/lists';
import type { FieldConfig } from './FieldConfig';
import { asList, memberOf, plainText, textMember } from './readValue';

type MergeValue = NonNullable<FieldConfig['mergeValue']>;
type KeyOf = (entry: unknown) => string;

/** Merges the changes of two members to a list, entry by entry. */
export function mergeEntries<Entry>(
  opened: unknown,
  mine: unknown,
  stored: unknown,
  keyOf: KeyOf = plainText,
  mergeProperty?: MergeProperty,
): Entry[] {
  const lists = [opened, mine, stored].map(asList) as [Entry[], Entry[], Entry[]];
  return mergeLists(...lists, keyOf, mergeProperty);
}

/** Merges the lists that are a property of each value. */
export function mergeEntriesOf<Entry>(
  name: string,
  keyOf: KeyOf,
  values: [opened: unknown, mine: unknown, stored: unknown],
  mergeProperty?: MergeProperty,
) {
  const [opened, mine, stored] = values.map((value) => memberOf(value, name));
  return mergeEntries<Entry>(opened, mine, stored, keyOf, mergeProperty);
}

/** The key of an entry that has one: its id, or another property. */
export function keyIn(...names: string[]): KeyOf {
  return (entry) => names.map((name) => textMember(entry, name)).find(Boolean) ?? plainText(entry);
}

/** For types whose value is a list. */
export function mergeList(keyOf?: KeyOf): MergeValue {
  return (_field, opened, mine, stored) => mergeEntries(opened, mine, stored, keyOf);
}

/** For types whose settings allow one entry or several: a single entry is replaced as a whole. */
export function mergeIfMultiple(keyOf?: KeyOf): MergeValue {
  return (field, opened, mine, stored) =>
    allowsSeveral(field) ? mergeEntries(opened, mine, stored, keyOf) : mine;
}

/** For types whose value has independent parts: keeps the parts that only others have changed. */
export function mergeParts(
  _field: unknown,
  opened: unknown,
  mine: unknown,
  stored: unknown,
  mergeProperty?: MergeProperty,
): unknown {
  // A value that was never entered has no parts yet.
  return mergeLists([opened || {}], [mine], [stored], () => 'value', mergeProperty)[0];
}
