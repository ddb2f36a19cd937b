/*
 * Checks the rule helpers of the sort and group editor against one small field structure: which
 * fields are offered, which stored rules survive, and how working copies get and lose their ids.
 * Rules and fields are compared by slug, so the builders below use the slug as the label as well.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import {
  addUniqueIdsToSortFields,
  clearSortIds,
  getFreeFields,
  getKnownRules,
  getOfferedFields,
  getRuleFields,
} from './sortRules';

const field = (slug: string, field_type: FieldType, parts: string[] = [], params = {}): FieldModel => ({
  slug,
  label: slug,
  field_type,
  params: { ...params, nested: parts.map((part) => field(part, 'textnestedfield')) },
});

/**
 * Has a date range, an address with coordinates, a hidden field and a deletion date, each of which
 * the helpers treat in a special way.
 */
const structure = [
  field('title', 'recordtitlefield'),
  field('period', 'daterangefield', ['from_date', 'to_date']),
  field('address', 'addressfield', ['city', 'location_latitude', 'location_longitude']),
  field('Zone', 'textfield'),
  field('secret', 'textfield', [], { hidden: true }),
  field('deleted_date', 'datefield'),
];
const asc = (...slugs: string[]): SortRuleModel[] => slugs.map((slug) => ({ field: slug, direction: 'asc' }));

test.each([
  { rules: [], free: ['Zone', 'address', 'period.from_date', 'period.to_date', 'title'] },
  { rules: ['title', 'period.to_date'], free: ['Zone', 'address', 'period.from_date'] },
  { rules: ['address.city'], free: ['Zone', 'period.from_date', 'period.to_date', 'title'] },
])('offers the fields that $rules do not use', ({ rules, free }) => {
  // Leaves out `deleted_date`, the last entry, which the expected lists do not name.
  const { choices } = getRuleFields(structure.slice(0, -1));
  expect(getFreeFields(choices, asc(...rules)).map(({ slug }) => slug)).toEqual(free);
});

test('offers a rule its own field when every field is used', () => {
  const fields = [field('address', 'addressfield', ['city', 'zip']), field('Zone', 'textfield')];
  const { choices } = getRuleFields(fields);
  const [zone, city] = asc('Zone', 'address.city');
  const offer = (rules: SortRuleModel[]) => getOfferedFields(choices, rules, city).map(({ slug }) => slug);
  // Both fields are in use, so nothing is free. Without the targeted rule only Zone counts as
  // used, which leaves the address, and with it another of its parts.
  expect(offer([zone!, city!])).toEqual(['address']);
  // Here Zone is free, so the rule's own address is not offered.
  expect(offer([city!])).toEqual(['Zone']);
});

test('names the range of each date, and offers no coordinates', () => {
  const { choices } = getRuleFields(structure);
  expect(choices.find(({ slug }) => slug === 'period.to_date')?.label).toBe('period: to_date');
  // Of the three parts only the city remains.
  expect(choices.find(({ slug }) => slug === 'address')?.params.nested).toHaveLength(1);
});

test('drops rules on hidden and deleted fields, but none on whole date ranges', () => {
  const rules = asc('secret', 'gone', 'period', 'address.city', 'deleted_date', 'period.from_date');
  // The whole range stays although the choices have just its two dates, and the order of the
  // stored rules is kept.
  expect(getKnownRules(rules, structure)).toEqual(asc('period', 'address.city', 'period.from_date'));
});

test('edits copies with an id of their own, and starts with the title', () => {
  expect(clearSortIds(addUniqueIdsToSortFields([]))).toEqual(asc('title'));
  const stored = asc('title', 'Zone');
  const working = addUniqueIdsToSortFields(stored);
  // Two rules copied twice must give four different ids, so ids are not reused between copies.
  expect(new Set([...working, ...addUniqueIdsToSortFields(stored)].map(({ id }) => id)).size).toBe(4);
  expect(clearSortIds(working)).toEqual(stored);
});
