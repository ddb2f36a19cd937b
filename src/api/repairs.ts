import * as v from 'valibot';
import type { DataValidationScope } from '@/platform/DataValidationScope';
import {
  captureInvalidDataValidation,
  createValidations,
  readableTexts,
  type Validations,
} from './payloadValidation';
import { createCheck, withCheck } from './soundness';

// One invalid value must only cost its own place, not the list or the screen that contains it. Schemas made with
// these functions replace or leave out what is invalid, so that nothing behind them has to check again.

type Schema = v.GenericSchema;

/** What was invalid in the data that is being read. */
let problems: string[] = [];

function parse<S extends Schema>(schema: S, value: unknown): v.InferOutput<S> | undefined {
  const { success, output, issues } = v.safeParse(schema, value);
  if (success) return output;
  problems.push(...readableTexts(issues));
  return undefined;
}

/** Creates a function that does the same, but only parses what its quick check does not pass. */
function createReader<S extends Schema>(schema: S, isSound = createCheck(schema)) {
  return (value: unknown) => (isSound(value) ? (value as v.InferOutput<S>) : parse(schema, value));
}

/** A key that is filled in when it is missing or invalid. */
export function orElse<S extends Schema>(schema: S, substitute: string | number | boolean | object | null) {
  const replace = (dataset?: v.OutputDataset<unknown, v.BaseIssue<unknown>>) => {
    if (dataset?.issues) problems.push(...readableTexts(dataset.issues));
    return substitute as v.InferOutput<S>;
  };
  return withCheck(Object.assign(v.fallback(schema, replace), { strict: schema }), createCheck(schema));
}

/** A key that may be missing, and counts as missing when it is invalid. So does null, unless the schema accepts it. */
export function ifValid<S extends Schema>(schema: S) {
  const isSound = createCheck(schema);
  const read = createReader(schema, isSound);
  const readOrSkip = v.transform((value: unknown) =>
    value === null && !v.is(schema, null) ? undefined : read(value),
  );
  return withCheck(
    Object.assign(v.optional(v.pipe(v.unknown(), readOrSkip)), { strict: schema }),
    (value) => value === undefined || isSound(value),
  );
}

/**
 * A list without its invalid items.
 *
 * @param isSound which items are not parsed
 */
export function validItems<S extends Schema>(schema: S, isSound = createCheck(schema)) {
  const items = v.pipe(
    v.array(v.unknown()),
    v.transform((items) =>
      items.flatMap((item) => {
        if (isSound(item)) return [item as v.InferOutput<S>];
        const { success, output, issues } = v.safeParse(schema, item);
        if (success) return [output as v.InferOutput<S>];
        problems.push(...readableTexts(issues));
        return [];
      }),
    ),
  );
  return withCheck(items, (value) => Array.isArray(value) && value.every(isSound));
}

/** Throws for a response without the item that it should have. */
export function required<Item>(item: Item | undefined): Item {
  if (item === undefined) throw new TypeError('Unexpected response: it has no usable item');
  return item;
}

/** Reads a response that has no kind of its own. Throws when the schema does not accept it. */
export function readBody<S extends Schema>(schema: S, body: unknown): v.InferOutput<S> {
  const { success, output, issues } = v.safeParse(schema, body);
  if (success) return output;
  throw new TypeError(`Unexpected response: ${readableTexts(issues).join(', ')}`);
}

/** An id: it must not be missing. */
export const Id = v.pipe(v.string(), v.nonEmpty());
/** A name by which tables are indexed: "constructor" must not find what every object has. */
export const Name = v.pipe(
  v.string(),
  v.check((name) => !(name in Object.prototype), 'Not a name'),
);
/** A text that other clients may store as a number, such as 2027. */
export const TextOrNumber = v.union([v.string(), v.pipe(v.number(), v.transform(String))]);
/** The name of something: empty when it is missing or invalid. */
export const Label = orElse(TextOrNumber, '');
/** A number that other clients may store as a text, such as "100". */
export const NumberInText = v.union([v.number(), v.pipe(v.string(), v.nonEmpty(), v.toNumber())]);
/** A text that is read without a check: empty when it is missing or invalid. */
export const Text = orElse(v.string(), '');
/** A text that may be missing. */
export const MaybeText = ifValid(v.string());

type Changes<Item> = Partial<Item> & { id: string };

/** The functions that read one kind of data from responses and pushed messages, and report what was invalid. */
export function createRepairs<Item extends object>(
  schema: Schema & { entries: Record<string, Schema & { strict?: Schema }> },
  dataValidationScope: DataValidationScope,
) {
  const readItem = createReader(schema);

  function reporting<Result>(read: () => Result): Result {
    problems = [];
    const result = read();
    if (problems.length > 0) captureInvalidDataValidation({ dataValidationScope, reports: problems });
    return result;
  }

  /** Some keys of an item, without the invalid ones. */
  function parts(value: unknown): Partial<Item> {
    if (typeof value !== 'object' || value === null) return {};
    return reporting(() => {
      const valid = Object.entries(value).flatMap(([key, part]) => {
        const entry = Object.hasOwn(schema.entries, key) ? schema.entries[key] : undefined;
        if (!entry) return [[key, part]];
        const read = parse(v.object({ value: entry.strict ?? entry }), { value: part });
        return read ? [[key, read.value]] : [];
      });
      return Object.fromEntries(valid) as Partial<Item>;
    });
  }

  return {
    /** Undefined when the item cannot be used at all. */
    item: (value: unknown) => reporting(() => readItem(value) as Item | undefined),

    /** The items that can be used. Throws when it is not a list; an empty body is an empty list. */
    list(values: unknown): Item[] {
      if (values === '') return [];
      if (!Array.isArray(values)) throw new TypeError('Expected a list from the server');
      return reporting(() => values.flatMap((value) => (readItem(value) as Item | undefined) ?? []));
    },

    parts,

    /** The changed keys of an item; undefined when it is not named. */
    changes(value: unknown): Changes<Item> | undefined {
      const changes = parts(value);
      return 'id' in changes ? (changes as Changes<Item>) : undefined;
    },
  };
}

/** `createValidations` for a schema that also repairs what it accepts. */
export function createRepairingValidations<Item extends object>(
  schema: Parameters<typeof createRepairs<Item>>[0],
  dataValidationScope: DataValidationScope,
): Validations<v.GenericSchema<Item>> {
  const items = createValidations(schema, dataValidationScope);
  const repairs = createRepairs<Item>(schema, dataValidationScope);
  return {
    model: schema as v.GenericSchema<Item>,
    modelArray(list) {
      const { left, right } = items.modelArray(list);
      return { left, right: repairs.list(right) };
    },
    single: (item) => repairs.item(item) ?? null,
  };
}
