import { isDeepStrictEqual } from 'node:util';
import type { Choice, Field } from '../data/types.ts';
import { columnsOf } from './changeOfValues.ts';
import { choicesOf } from './choicesOf.ts';

/**
 * The stored field with the choices that a request adds, also in columns of sub-items. Undefined when the field does not
 * let its members add choices, or when the request changes anything else.
 */
export function withNewChoices(held: Field, wanted: Field): Field | undefined {
  const isSame = (name: string, other: unknown) => isDeepStrictEqual(plain(held.params[name]), plain(other));
  const changed = Object.entries(wanted.params ?? {}).filter(([name, value]) => !isSame(name, value));
  const [[name, value] = [], ...others] = changed;
  const isKept = held.label === wanted.label && held.field_type === wanted.field_type;
  if (!isKept || others.length > 0 || !Array.isArray(value)) return undefined;
  const list =
    name === 'choices' ? addedChoices(held, value) : name === 'structure' && changedColumns(held, value);
  return list ? { ...held, params: { ...held.params, [name!]: list } } : undefined;
}

/** As in a request: without settings that are undefined. */
const plain = (value: unknown): unknown => (value === undefined ? null : JSON.parse(JSON.stringify(value)));

function addedChoices({ field_type, params }: Field, wanted: (Choice | null)[]) {
  if (params.new_choices_allowed !== true && field_type !== 'tagsfield') return undefined;
  if (!wanted.every(isChoice)) return undefined;
  const held = choicesOf(params);
  const added = wanted.filter(({ value }) => !held.some((choice) => choice.value === value));
  const known = wanted.filter((choice) => !added.includes(choice));
  // Others may have added choices that the request does not know.
  const isKept = known.every((choice) => held.some((other) => isDeepStrictEqual(plain(other), choice)));
  return isKept && [...held, ...added];
}

const isChoice = (choice: Choice | null): choice is Choice =>
  typeof choice?.value === 'string' && typeof choice.label === 'string';

function changedColumns(field: Field, wanted: Field[]) {
  const held = columnsOf(field);
  const columns = held.map((column, index) => {
    const other = wanted[index];
    if (!other || other.slug !== column.slug) return undefined;
    return isDeepStrictEqual(plain(column), other) ? column : withNewChoices(column, other);
  });
  return wanted.length === held.length && columns.every((column) => column !== undefined) && columns;
}
