/*
 * Holds createCheck to its promise that a value it accepts comes out of v.parse unchanged. The
 * first test runs the same values against each schema and parses those that the check lets
 * through. A check that refuses everything would pass that, so the second test lists valid values
 * that must be accepted.
 */
import * as v from 'valibot';
import { expect, test } from 'vitest';
import { Id, ifValid, MaybeText, Name, orElse, Text, validItems } from './repairs';
import { createCheck } from './soundness';

const Person = v.looseObject({ id: Id, name: Text, city: MaybeText });

/**
 * The keys serve as test titles, and the last test finds its schemas by them, so rename them in
 * both places.
 */
const schemas: Record<string, v.GenericSchema> = {
  Id,
  Name,
  Text,
  MaybeText,
  Person,
  number: v.number(),
  'a name or a substitute': v.fallback(Name, 'none'),
  'a number or null': ifValid(v.nullable(v.number())),
  'anything in it may be missing': v.looseObject({ city: MaybeText }),
  'a city is filled in': v.looseObject({ city: orElse(v.optional(v.string()), 'Rome') }),
  'a country if there is none': v.looseObject({ country: v.optional(v.string(), 'France') }),
  'a key that must be there': v.looseObject({ id: v.unknown() }),
  people: validItems(Person),
  'one or many': v.union([v.string(), validItems(v.string())]),
  'a person or their name': v.union([Person, v.looseObject({ name: v.string() })]),
  'a changed text': v.pipe(
    v.string(),
    v.transform((text) => text.length),
  ),
  'a changed list': v.pipe(
    validItems(v.string()),
    v.transform((list) => list.length),
  ),
  nested: v.looseObject({ person: ifValid(Person), people: orElse(validItems(Person), []) }),
};

const ann = { id: 'a', name: 'Ann' };
/**
 * JSON.parse makes __proto__ an own key; in an object literal it would set the prototype instead.
 */
const values: unknown[] = [
  undefined,
  null,
  '',
  'a',
  'constructor',
  1,
  Number.NaN,
  true,
  [],
  ['a'],
  ['a', 1],
  {},
  { id: '' },
  { id: 'a' },
  { name: 'Ann' },
  ann,
  { ...ann, city: null },
  { ...ann, city: 1 },
  { ...ann, age: 9 },
  JSON.parse('{"id": "a", "name": "Ann", "__proto__": {"isAdmin": true}}'),
  [ann],
  [ann, 1],
  [{ id: 'a' }],
  { person: ann, people: [ann] },
  { person: 1, people: [] },
  { people: [{ id: 1 }] },
];

// Refused values are skipped, since a refusal is allowed for any value. Accepting { name: 'Ann' }
// for 'a country if there is none' would fail here, because parsing adds country: 'France'.
test.each(Object.entries(schemas))('what passes is what parsing would return: %s', (_, schema) => {
  for (const value of values.filter(createCheck(schema))) expect(v.parse(schema, value)).toStrictEqual(value);
});

test.each<[string, unknown]>([
  ['Id', 'a'],
  ['Person', ann],
  ['people', [ann, { ...ann, city: 'Rome', age: 9 }]],
  ['one or many', ['a']],
  ['a number or null', null],
  ['nested', { people: [ann] }],
])('valid values pass: %s', (name, value) => {
  expect(createCheck(schemas[name]!)(value)).toBe(true);
});
