import { expect, test } from 'vitest';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { findLosses } from './findLosses';

const {
  emailfield,
  fullnamefield,
  multipleselectfield,
  numberfield,
  singleselectfield,
  statusfield,
  subitemsfield,
  textfield,
  yesnofield,
} = FieldType;
const makeField = (field_type: FieldType, params: FieldParamsModel = {}): FieldModel => ({
  slug: 'state',
  label: 'State',
  field_type,
  params,
});
const backlog = { label: 'Backlog', value: 'a' };
const review = { label: 'Review', value: 'b' };
const complete = { label: 'Complete', value: 'c', is_complete: true };
const yes = { label: 'Yes', value: 'yes' };

const firstOnly = /except the first one/;

test.each([
  {
    name: 'a removed status, and another one that is complete now',
    before: makeField(statusfield, { choices: [backlog, review, complete] }),
    after: makeField(statusfield, { choices: [backlog, { ...review, is_complete: true }] }),
    values: [{ value: 'c' }, { value: 'a' }, null, { value: 'b' }],
    told: [/removed from the records .*: Complete$/, /complete: Review$/],
  },
  {
    name: 'choices that no record has',
    before: makeField(multipleselectfield, { choices: [backlog, review, complete] }),
    after: makeField(multipleselectfield, { choices: [backlog] }),
    values: [['a', 'b'], ['a'], []],
    told: [/: Review$/],
  },
  {
    name: 'a choice that another type has under its name',
    before: makeField(singleselectfield, { choices: [backlog] }),
    after: makeField(statusfield, { choices: [{ ...backlog, value: 'backlog' }] }),
    values: ['a'],
    told: [],
  },
  {
    name: 'several choices where one is possible',
    before: makeField(multipleselectfield, { choices: [backlog, review] }),
    after: makeField(singleselectfield, { choices: [backlog, review] }),
    values: [['a'], ['b', 'a']],
    told: [firstOnly],
  },
  {
    name: 'a removed title of names',
    before: makeField(fullnamefield, { choices: [{ label: 'Dr.', value: '5' }] }),
    after: makeField(fullnamefield, { choices: [] }),
    values: [{ title: '5', last_name: 'Grey' }, { title: '' }],
    told: [/: Dr\.$/],
  },
  {
    name: 'several entries where one is allowed',
    before: makeField(emailfield, { entries_allowed: 'multiple' }),
    after: makeField(emailfield, { entries_allowed: 'single' }),
    values: [['a@x.test', 'b@x.test']],
    told: [firstOnly],
  },
  {
    name: 'a single entry each',
    before: makeField(emailfield, { entries_allowed: 'multiple' }),
    after: makeField(emailfield, { entries_allowed: 'single' }),
    values: [['a@x.test'], null],
    told: [],
  },
  {
    name: 'choices that become yes or no',
    before: makeField(singleselectfield, { choices: [yes, backlog] }),
    after: makeField(yesnofield),
    values: ['yes', 'a'],
    told: [/All choices become Yes or No/],
  },
  {
    name: 'answers that become yes or no again',
    before: makeField(statusfield, { choices: [yes] }),
    after: makeField(yesnofield),
    values: [{ value: 'yes' }, { value: '' }],
    told: [],
  },
  {
    name: 'choices that become texts',
    before: makeField(singleselectfield, { choices: [backlog] }),
    after: makeField(textfield),
    values: ['a'],
    told: [],
  },
  {
    name: 'a deleted column of items, and a deleted choice of another',
    before: makeField(subitemsfield, {
      structure: [
        { ...makeField(textfield), slug: 'note', label: 'Note' },
        { ...makeField(textfield), slug: 'unused', label: 'Unused' },
        { ...makeField(numberfield), slug: 'pages', label: 'Pages' },
        { ...makeField(singleselectfield, { choices: [yes, backlog] }), slug: 'stage' },
      ],
    }),
    after: makeField(subitemsfield, {
      structure: [{ ...makeField(singleselectfield, { choices: [yes] }), slug: 'stage' }],
    }),
    values: [{ items: [{ id: 'i', note: 'Oak', unused: '', pages: 0, stage: 'a' }], count: 1 }, null],
    told: [/: Note$/, /: Pages$/, /: Backlog$/],
  },
])('$name: the member is told what is lost', ({ before, after, values, told }) => {
  const texts = findLosses(before, after).flatMap(({ isIn, describe }) => {
    const affected = values.filter(isIn);
    return affected.length > 0 ? [describe(affected)] : [];
  });
  expect(texts).toEqual(told.map((text) => expect.stringMatching(text)));
});
