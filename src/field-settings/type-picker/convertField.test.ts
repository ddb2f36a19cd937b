/*
 * Runs convertField on pairs of types and compares the settings that come out. Each case gives the
 * form of the old type, the registry's standard for the new one and the expected params.
 */
import { expect, test } from 'vitest';
import { Config } from '@/fields/Config';
import { DEFAULT_YES_NO_LIST } from '@/fields/yesNoChoices';
import { FieldType } from '@/model/fields/FieldType';
import { convertField } from './convertField';

const { numberfield, percentfield, yesnofield, singleselectfield, multipleselectfield, statusfield } =
  FieldType;
const help_doc = { html: '<p>Pick one</p>' };
const choices = [{ label: 'Red', value: 'red' }];

// Number settings survive in a percent, but required falls back to the standard. A default of
// 'red' becomes a list for multiple choices and an object for a status. A yes/no field has no
// choices in its form and gets the fixed pair. As a status, that pair has its first choice marked
// complete, while converted choices have their last one marked.
test.each([
  {
    from: numberfield,
    to: percentfield,
    form: { precision: 3, allow_negative: true, required: true },
    standard: { precision: 0, allow_negative: false, required: false },
    params: { precision: 3, allow_negative: true, required: false },
  },
  {
    from: singleselectfield,
    to: multipleselectfield,
    form: { choices, display_format: 'text_icon', default_value: 'red', help_doc },
    standard: { choices: [], display_format: 'colored_pill', help_doc: null },
    params: { choices, display_format: 'colored_pill', default_value: ['red'], help_doc },
  },
  {
    from: yesnofield,
    to: singleselectfield,
    form: { required: true },
    standard: { choices: [] },
    params: { choices: DEFAULT_YES_NO_LIST },
  },
  {
    from: singleselectfield,
    to: statusfield,
    form: { choices: [...choices, { label: 'Blue', value: 'blue' }], default_value: 'red' },
    standard: { choices: [{ label: 'Backlog', value: 'backlog' }] },
    params: {
      choices: [...choices, { label: 'Blue', value: 'blue', is_complete: true }],
      default_value: { value: 'red' },
    },
  },
  {
    from: yesnofield,
    to: statusfield,
    form: {},
    standard: { choices: [{ label: 'Backlog', value: 'backlog' }] },
    params: { choices: [{ ...DEFAULT_YES_NO_LIST[0], is_complete: true }, DEFAULT_YES_NO_LIST[1]] },
  },
])('a $from keeps what a $to can use', ({ from, to, form, standard, params }) => {
  const converted = convertField({ label: 'Mine', ...form }, from, Config(to), standard);
  expect(converted).toMatchObject({ label: 'Mine', field_type: to });
  // Compares the params as a whole, so a setting that should have been dropped fails the case too.
  expect(converted.params).toEqual(params);
});
