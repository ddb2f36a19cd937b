/*
 * Checks how an edited highlighting rule returns to its stored form, and what happens to a
 * condition's value when its comparison changes. The first test sends rules through `addIds` and
 * `closeSpotlights`, as opening and closing the editor would; the second calls `changeComparison`
 * alone, one row per kind of conversion.
 */
import { expect, test } from 'vitest';
import type { Comparisons } from '@/model/reports/Comparisons';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { spotlightDefaultItem } from '@/model/reports/spotlightDefaults';
import { addIds, changeComparison, closeSpotlights } from './spotlightDraft';

const condition = (comparison: Comparisons, value: unknown): FilterConditionModel => ({
  field: 'any',
  field_type: 'textfield',
  comparison,
  value,
});

test('unfinished conditions are not stored, nor rules without any other', () => {
  // A range with only one end counts as unfinished, even though its value is an object and not
  // empty.
  const openRange = {
    date_mode: 'date_range',
    label: '',
    date_mode_value: { lower: '2026-05-01', upper: null },
  };
  // `false` and `0` are real values and `is_empty` needs none, so a plain truthiness check would
  // wrongly drop these three.
  const finished = [
    condition('is_empty', null),
    condition('is', false),
    condition('is_equal_to', 0),
    condition('contains', 'sitemap'),
  ];
  // The trailing space has to be gone from the stored text.
  const typed = finished.with(3, condition('contains', 'sitemap '));
  const rules = [
    spotlightDefaultItem([condition('is', ''), condition('has_any_of', []), condition('is', openRange)]),
    spotlightDefaultItem([condition('contains', null), ...typed]),
  ];
  // The first rule loses all its conditions and disappears; the second loses one and keeps four,
  // without ids.
  expect(closeSpotlights(rules.map(addIds))).toEqual([spotlightDefaultItem(finished)]);
});

test.each<{ from: Comparisons; to: Comparisons; value: unknown; kept: unknown }>([
  { from: 'is', to: 'is_not', value: 'open', kept: 'open' },
  { from: 'is', to: 'contains', value: 'sitemap', kept: 'sitemap' },
  { from: 'has_any_of', to: 'has_none_of', value: ['a'], kept: ['a'] },
  { from: 'is', to: 'is_any_of', value: 'open', kept: ['open'] },
  { from: 'is_none_of', to: 'is_not', value: ['open'], kept: 'open' },
  { from: 'is_any_of', to: 'is', value: ['open', 'done'], kept: null },
  { from: 'has_any_of', to: 'contains', value: ['a'], kept: null },
  { from: 'file_name_contains', to: 'file_type_is', value: 'logo', kept: null },
  { from: 'is', to: 'contains', value: { date_mode: 'today' }, kept: null },
])('from $from to $to, the value $value becomes $kept', ({ from, to, value, kept }) => {
  expect(changeComparison(condition(from, value), to)).toEqual(condition(to, kept));
});
