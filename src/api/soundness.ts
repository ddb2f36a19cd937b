import * as v from 'valibot';

// Nearly all values that the platform sends are valid. To parse them takes long, mostly for copies and for the errors of
// alternatives that do not fit: more than a second for the members of a large workspace. So a value is first checked in a
// way that makes neither, and only parsed when it does not pass.

/** Whether parsing a value would change nothing. False also when it cannot tell. */
type Check = (value: unknown) => boolean;

/** The checks of schemas that contain a function: their parts do not show what they accept. */
const known = new WeakMap<v.GenericSchema, Check>();

export function withCheck<S extends v.GenericSchema>(schema: S, check: Check): S {
  known.set(schema, check);
  return schema;
}

/** What the kinds of schemas consist of. */
interface Parts {
  pipe?: { kind: string }[];
  entries?: Record<string, v.GenericSchema>;
  wrapped?: v.GenericSchema;
  options?: v.GenericSchema[];
  literal?: unknown;
  default?: unknown;
}

const simple: Record<string, Check | undefined> = {
  string: (value) => typeof value === 'string',
  number: (value) => typeof value === 'number' && !Number.isNaN(value),
  boolean: (value) => typeof value === 'boolean',
  unknown: () => true,
};

export function createCheck(schema: v.GenericSchema): Check {
  const { pipe, entries, wrapped, options, literal, default: substitute } = schema as Parts;
  const check = known.get(schema);
  if (check) return check;
  const isSimple = simple[schema.type];
  if (pipe) {
    const isOnlyChecked = pipe.slice(1).every(({ kind }) => kind === 'validation');
    if (!isSimple || !isOnlyChecked) return () => false;
    return (value) => {
      if (!isSimple(value)) return false;
      const { success, output } = v.safeParse(schema, value);
      // The value of a fallback succeeds as well.
      return success && output === value;
    };
  }
  if (isSimple) return isSimple;
  if (schema.type === 'literal') return (value) => value === literal;
  if (schema.type === 'loose_object') return createObjectCheck(entries!);
  if (schema.type === 'union') return createUnionCheck(options!);
  if (schema.type === 'nullable' || schema.type === 'optional') {
    const isSound = createCheck(wrapped!);
    const empty = schema.type === 'nullable' ? null : undefined;
    return (value) => (value === empty ? substitute === undefined : isSound(value));
  }
  return () => false;
}

function createObjectCheck(entries: Record<string, v.GenericSchema>): Check {
  const parts = Object.entries(entries).map(([key, schema]) => ({
    key,
    isSound: createCheck(schema),
    // Parsing adds the fallback of a missing key.
    mayBeMissing: schema.type === 'optional' && !('fallback' in schema),
  }));
  return (value) => {
    // Parsing makes an object of an array.
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return false;
    for (const { key, isSound, mayBeMissing } of parts) {
      const part = (value as Record<string, unknown>)[key];
      if ((part === undefined && !mayBeMissing) || !isSound(part)) return false;
    }
    // Parsing leaves these keys out.
    return (
      !Object.hasOwn(value, '__proto__') &&
      !Object.hasOwn(value, 'constructor') &&
      !Object.hasOwn(value, 'prototype')
    );
  };
}

/** The first option that accepts a value decides what becomes of it. */
function createUnionCheck(options: v.GenericSchema[]): Check {
  const checks = options.map((schema) => ({
    isSound: createCheck(schema),
    // What others refuse may still be valid for them, but not without a change.
    isExact: schema.type === 'literal' || (schema.type in simple && !('pipe' in schema)),
  }));
  return (value) => {
    for (const { isSound, isExact } of checks) {
      if (isSound(value)) return true;
      if (!isExact) return false;
    }
    return false;
  };
}
