/*
 * Checks how one member's edit is merged into a field that others have stored differently
 * meanwhile. In the first table a row gives the field as opened, as edited and as stored; helpers
 * turn these into the arguments of `editField`, and `hasDroppedSettings` then judges the result.
 * The second table writes the form values and standards out by hand, to show that what the sheet
 * fills in by itself is not saved. The last test covers an edit without any change.
 */
import { expect, test } from 'vitest';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import { FieldType } from '@/model/fields/FieldType';
import { Operator } from '@/model/reports/Operator';
import { SortDirection } from '@/model/reports/SortDirection';
import { editField, hasDroppedSettings } from './editField';

const {
  buttonfield,
  colorpickerfield,
  multipleselectfield,
  percentcompletefield,
  ratingfield,
  singleselectfield,
  statusfield,
  subitemsfield,
  textfield,
  userfield,
} = FieldType;
/**
 * Only these two types have an entry. For the others `editField` finds none in the first table and
 * has to manage without standard settings.
 */
const registry: FieldsRegistry = {
  multipleselectfield: { params: { required: false, choices: [] } },
  singleselectfield: { params: { required: false, choices: [], display_format: 'colored_pill' } },
};

/**
 * In `opened` and `stored`, a part left out means a text field, the label "State" or no settings.
 * In `mine` it means that this member has left that part as it was opened.
 */
interface Version {
  type?: FieldType;
  label?: string;
  params?: FieldParamsModel;
}

/**
 * The slug is the same for all fields, as the versions of a row are states of one field.
 */
const toField = ({ type = textfield, label = 'State', params = {} }: Version): FieldModel => ({
  slug: 's',
  label,
  field_type: type,
  params,
});

interface Versions {
  opened: Version;
  mine: Version;
  /** What a colleague has stored meanwhile. */
  stored: Version;
}

/**
 * Lays the settings of `mine` over the opened ones, so a row lists only what this member has
 * changed. Leaving a setting out of `mine` therefore does not remove it.
 */
function toEdit({ opened, mine }: Versions): FieldEdit {
  const { type = textfield, label = 'State', params = {} } = opened;
  const edited = {
    name: mine.type ?? type,
    label: mine.label ?? label,
    params: { ...params, ...mine.params },
  };
  // The form values hold the label beside the settings, which is why `editField` separates it
  // again before saving. There are no `standards` here; the second table covers them.
  return { opened: { name: type, label, params }, edited, values: { ...edited.params, label: edited.label } };
}

const save = (versions: Versions) => editField(toField(versions.stored), toEdit(versions), registry);

const choice = (value: string, changes: Partial<ChoiceModel> = {}): ChoiceModel => ({
  value,
  label: value,
  ...changes,
});
/**
 * Numbered 0 and 1, so a choice added with 2 comes next, and two members adding one each collide
 * there.
 */
const [a, b] = [choice('a', { value_order: 0 }), choice('b', { value_order: 1 })];
const column = (slug: string): FieldModel => ({ slug, label: slug, field_type: textfield, params: {} });
const columns = (...slugs: string[]) => ({ structure: slugs.map(column), visible_fields: slugs });
/**
 * Without slugs this is still one view, with an empty list of rules, so rules added on both sides
 * belong to the same view.
 */
const sortedBy = (...slugs: string[]) => ({
  field_views: [{ sort_data: slugs.map((field) => ({ field, direction: SortDirection.asc })) }],
});
const defaults = (...colors: string[]) => ({ default_value: colors.map((value) => ({ name: '', value })) });

/**
 * Without roles the filter is off and its list empty, which stands for a filter that someone has
 * cleared.
 */
const memberFilter = (...roles: string[]) => ({
  include_filter: roles.length > 0,
  field_filter: {
    operator: Operator.And,
    fields: roles.map((value) => ({ field: 'role', comparison: 'is', value })),
  },
});

// Where both sides changed the same list, the result holds both changes. Two choices added with
// order 2 end up as "mine" with 2 and "theirs" with 3. In the row about order, a, b became b, a
// here and a, b, c there: c stays behind b, which gives b, c, a, numbered 0 to 2. In the row about
// statuses, this member removes b, which a colleague had made the only complete one, so "done"
// must count as complete again.
test.each([
  {
    name: 'a changed filter is in force, though the other has cleared it',
    opened: { type: userfield, params: memberFilter('1') },
    mine: { params: memberFilter('2') },
    stored: { type: userfield, params: memberFilter() },
    saved: { params: memberFilter('2') },
  },
  {
    name: 'a changed gradient is in force, though the other has chosen a colour',
    opened: { type: percentcompletefield, params: { color: null, gradient_color: 'red' } },
    mine: { params: { gradient_color: 'black' } },
    stored: { type: percentcompletefield, params: { color: '#DD1C1A', gradient_color: null } },
    saved: { params: { color: null, gradient_color: 'black' } },
  },
  {
    name: 'the label of one and the switch of the other',
    opened: {},
    mine: { label: ' Phase ' },
    stored: { params: { required: true } },
    saved: { label: 'Phase', params: { required: true } },
  },
  {
    name: 'a limit that a colleague has removed',
    opened: { params: { max_length: 50 } },
    mine: { label: 'Phase' },
    stored: {},
    saved: { label: 'Phase', params: {} },
  },
  {
    name: 'choices, and one that both have added in the same place',
    opened: { type: singleselectfield, params: { choices: [a, b] } },
    mine: { params: { choices: [{ ...a, label: 'Alpha' }, b, choice('mine', { value_order: 2 })] } },
    stored: {
      type: singleselectfield,
      params: { choices: [a, { ...b, label: 'Beta' }, choice('theirs', { value_order: 2 })] },
    },
    saved: {
      params: {
        choices: [
          { label: 'Alpha', value_order: 0 },
          { label: 'Beta', value_order: 1 },
          { label: 'mine', value_order: 2 },
          { label: 'theirs', value_order: 3 },
        ],
      },
    },
  },
  {
    name: 'statuses without the only one that still counts as complete',
    opened: { type: statusfield, params: { choices: [a, b, choice('done', { is_complete: true })] } },
    mine: { params: { choices: [a, choice('done', { is_complete: true })] } },
    stored: {
      type: statusfield,
      params: { choices: [a, { ...b, is_complete: true }, choice('done', { is_complete: false })] },
    },
    saved: { params: { choices: [{ value: 'a' }, { value: 'done', is_complete: true }] } },
  },
  {
    name: 'the order of one, numbered anew, and a choice of the other',
    opened: { type: singleselectfield, params: { choices: [a, b] } },
    mine: { params: { choices: [choice('b', { value_order: 0 }), choice('a', { value_order: 1 })] } },
    stored: { type: singleselectfield, params: { choices: [a, b, choice('c', { value_order: 2 })] } },
    saved: {
      params: {
        choices: [
          { value: 'b', value_order: 0 },
          { value: 'c', value_order: 1 },
          { value: 'a', value_order: 2 },
        ],
      },
    },
  },
  {
    name: 'columns and sort rules of sub-items',
    opened: { type: subitemsfield, params: { ...columns('name'), ...sortedBy() } },
    mine: { params: { ...columns('name', 'number'), ...sortedBy('number') } },
    stored: { type: subitemsfield, params: { ...columns('name', 'theirs'), ...sortedBy('theirs') } },
    saved: { params: { ...columns('name', 'number', 'theirs'), ...sortedBy('number', 'theirs') } },
  },
  {
    name: 'default values that are lists',
    opened: { type: colorpickerfield, params: defaults() },
    mine: { params: defaults('#111111') },
    stored: { type: colorpickerfield, params: defaults('#222222') },
    saved: { params: defaults('#111111', '#222222') },
  },
  {
    name: 'a new type of a colleague, and what it can have of mine',
    isIncomplete: true,
    opened: { params: { max_length: 50 } },
    mine: { label: 'Phase', params: { max_length: 20, required: true } },
    stored: { type: singleselectfield, params: { choices: [a], display_format: 'importance' } },
    saved: {
      label: 'Phase',
      field_type: singleselectfield,
      params: { choices: [a], display_format: 'importance', required: true },
    },
  },
  {
    name: 'a new type of a colleague, which cannot have my default value',
    isIncomplete: true,
    opened: {},
    mine: { params: { default_value: 'Hello' } },
    stored: { type: singleselectfield, params: { choices: [a], default_value: '' } },
    saved: { params: { choices: [a], default_value: '' } },
  },
  {
    name: 'a new choice, in the new type of a colleague',
    opened: { type: singleselectfield, params: { choices: [a] } },
    mine: { params: { choices: [a, choice('mine')] } },
    stored: { type: multipleselectfield, params: { choices: [a, choice('theirs')] } },
    saved: { field_type: multipleselectfield, params: { choices: [a, choice('mine'), choice('theirs')] } },
  },
  {
    name: 'my name, and the settings of a type that only other clients can give',
    opened: {},
    mine: { label: 'Phase' },
    stored: { type: buttonfield, params: { prefix: 'Call' } },
    saved: { label: 'Phase', field_type: buttonfield, params: { prefix: 'Call' } },
  },
  {
    name: 'my new type, and the name that a colleague has given',
    opened: { type: statusfield, params: { choices: [a] } },
    mine: { type: singleselectfield },
    stored: { type: statusfield, label: 'Phase', params: { choices: [a, b] } },
    saved: { label: 'Phase', field_type: singleselectfield, params: { choices: [a, b] } },
  },
])('both are kept: $name', ({ saved, isIncomplete = false, ...versions }) => {
  const result = save(versions);
  // Compares only the parts that a row names, but lists must agree in length, so a surplus choice
  // would fail.
  expect(result).toMatchObject(saved);
  // True only where a colleague's new type has no place for a changed setting: the limit of 20 in
  // one row, the default "Hello" in the other. A changed name is never counted as dropped.
  expect(hasDroppedSettings(result, toEdit(versions))).toBe(isIncomplete);
  // The comparison above would overlook a surplus setting. Two rows open with a limit of 50, which
  // the stored version no longer has, and it must not come back.
  expect(Object.keys(result.params)).not.toContain('max_length');
});

// `changed` is all that may be added to the stored settings. In the row about labels, switching
// `include_labels` on makes `withoutOffers` take `rating_lowest` out of the standards, so "low" is
// saved although it equals its standard. `color` also equals its standard but is not offered by
// that switch, so it is left out.
test.each([
  {
    name: 'a new name',
    type: colorpickerfield,
    stored: { default_value: defaults('#111111', '#222222').default_value },
    values: {
      label: 'Phase',
      entries_allowed: 'single',
      default_value: defaults('#111111', '#222222').default_value,
    },
    standards: { entries_allowed: 'single' },
    changed: {},
  },
  {
    name: 'a look at the default value',
    type: userfield,
    stored: { max_length: null },
    values: { label: 'Phase', default_value: 0 },
    standards: { default_value: 0 },
    changed: {},
  },
  {
    name: 'a new name, beside a default value that was chosen and removed again',
    type: userfield,
    stored: { default_value: null },
    values: { label: 'Phase', default_value: [] },
    standards: {},
    changed: {},
  },
  {
    name: 'a switch, beside a default value that is written differently',
    type: statusfield,
    stored: { choices: [a], default_value: { value: 'a', label: 'Former name' } },
    values: { label: 'Phase', required: true },
    standards: { required: false },
    changed: { required: true },
  },
  {
    name: 'labels, with those that their switch offers',
    type: ratingfield,
    stored: { scale: 3 },
    values: { label: 'State', include_labels: true, rating_lowest: 'low', color: '' },
    standards: { include_labels: false, rating_lowest: 'low', color: '' },
    changed: { include_labels: true, rating_lowest: 'low' },
  },
])('a stored field gets only $name', ({ type, stored: params, values, standards, changed }) => {
  // The icon lies outside label and settings and must survive, since an edit without a new type
  // builds on the stored field.
  const stored = { ...toField({ type, params: params as FieldParamsModel }), icon: 'own' };
  const opened = { name: type, label: 'State', params: stored.params };
  // `edited` is the same as `opened`, so the differences can come only from the form values.
  const edit = { opened, edited: opened, values: values as FieldEdit['values'], standards };
  // The registry knows two settings that none of the stored fields has. The exact comparison below
  // fails if saving fills them in.
  const saved = editField(stored, edit, { [type]: { params: { unique: false, new_choices_allowed: true } } });
  expect(saved).toEqual({ ...stored, label: values.label, params: { ...params, ...changed } });
});

// "Total " keeps its trailing space because an unchanged label is not trimmed. Otherwise "Total"
// would count as a new name and replace the "Phase" of a colleague. Without a change `editField`
// returns the stored field, here even with another type.
test('a sheet that was only looked at changes nothing, whatever others have stored', () => {
  const stored = { type: singleselectfield, label: 'Phase', params: { choices: [a] } };
  expect(save({ opened: { label: 'Total ', params: { required: false } }, mine: {}, stored })).toEqual(
    toField(stored),
  );
});
