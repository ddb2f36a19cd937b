/*
 * Checks that switching between types keeps what the member has entered, for a stored field and
 * for a new one. Both helpers replay a series of choices: each step asks for the field under the
 * next type and then records an edit, which the later steps receive. They differ in the recorded
 * values: for a stored field these are the whole form, for a new one only what was typed.
 */
import { expect, test } from 'vitest';
import { Config } from '@/fields/Config';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import { FieldType } from '@/model/fields/FieldType';
import type { FieldTypeRecord } from '@/model/fields/FieldTypeRecord';
import { changeNewType, changeType } from './changeType';

const { multipleselectfield, singleselectfield, statusfield, textfield } = FieldType;
const choice = (value: string, label = value) => ({ value, label });
/**
 * The text type has no choices, so passing through it would lose them if each step started from
 * the previous result.
 */
const registry: FieldsRegistry = {
  textfield: { params: { required: false } },
  singleselectfield: { params: { choices: [choice('choice_1')], required: false } },
  multipleselectfield: {
    params: { choices: [choice('choice_1')], required: false, display_format: 'colored_pill' },
  },
  statusfield: { params: { choices: [choice('backlog')], required: false } },
};
const urgency: FieldTypeRecord = {
  name: singleselectfield,
  label: 'Urgency',
  slug: 'urgency',
  params: {
    choices: [choice('low'), choice('high')],
    default_value: 'low',
    display_format: 'text_icon',
    required: false,
  },
};

/** Chooses the types one after the other; what is typed under each of them is given with it. */
function choose(...steps: { type: FieldType; typed?: FieldParamsModel & { label?: string } }[]) {
  // Every step starts from the stored field and sees only the edits of the steps before it. What
  // is typed under the last type therefore has no effect on the result.
  const edits: FieldEdit[] = [];
  let field = urgency;
  for (const { type, typed } of steps) {
    field = changeType(urgency, Config(type), edits, registry);
    edits.push({ opened: field, edited: field, values: { ...field.params, label: field.label, ...typed } });
  }
  return field;
}

test.each([
  {
    name: 'a wrong turn',
    steps: [{ type: textfield }, { type: multipleselectfield }],
    choices: ['low', 'high'],
  },
  {
    name: 'choices added on the way',
    steps: [
      { type: multipleselectfield, typed: { choices: [choice('low'), choice('high'), choice('urgent')] } },
      { type: textfield },
      { type: statusfield },
    ],
    choices: ['low', 'high', 'urgent'],
  },
])('$name loses no choice', ({ steps, choices }) => {
  // Only the values are compared, because a conversion to a status may add is_complete to a
  // choice.
  expect(choose(...steps).params?.choices?.map(({ value }) => value)).toEqual(choices);
});

test('the stored type brings back the field as it was, with what was typed', () => {
  // Nothing was typed, so the very same object must come back, not just an equal one.
  expect(choose({ type: textfield }, { type: singleselectfield })).toBe(urgency);
  expect(
    choose(
      { type: singleselectfield, typed: { display_format: 'text_only' } },
      { type: textfield, typed: { label: 'Priority', max_length: 5 } },
      { type: singleselectfield },
    ),
  ).toMatchObject({ label: 'Priority', params: { ...urgency.params, display_format: 'text_only' } });
});

test('a new field takes along what was typed, and nothing that the sheet has filled in', () => {
  // The label defaults to an empty string, which stands for an untouched name.
  const newField = (type: FieldType, ...steps: [FieldType, FieldParamsModel, string?][]) => {
    const edits: FieldEdit[] = [];
    for (const [name, typed, label = ''] of steps) {
      const edited = changeNewType(Config(name), edits, registry);
      edits.push({ opened: edited, edited, values: { ...typed, label } });
    }
    return changeNewType(Config(type), edits, registry);
  };
  const choices = [choice('ground'), choice('first')];
  const typed = { choices, default_value: 'first', display_format: 'text_icon' };
  // An edit with no settings and no name leaves the type's own config, the same object.
  expect(newField(textfield, [singleselectfield, {}])).toBe(Config(textfield));
  // The default becomes a list, as this type can have several. The display format is absent: it
  // converts to the standard with or without the typed value, so it does not count as typed.
  expect(
    newField(multipleselectfield, [singleselectfield, typed, 'Floor'], [textfield, { required: true }]),
  ).toEqual({
    ...Config(multipleselectfield),
    label: 'Floor',
    params: { choices, default_value: ['first'], required: true },
  });
  // Back under the type where they were typed, the settings are taken unconverted, so the display
  // format is there again.
  expect(newField(singleselectfield, [singleselectfield, typed], [textfield, {}]).params).toEqual(typed);
  // The later edit wins. False equals the registry's value, yet it counts as typed because it
  // changes the true that was carried over from the text.
  expect(
    newField(statusfield, [textfield, { required: true }], [singleselectfield, { required: false }]).params,
  ).toEqual({ required: false });
});
