/*
 * Checks which date presets `getPresets` offers and in what order, for comparisons with a period
 * and with a day, on a plain date field and on a creation date.
 */
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { getPresets } from './datePresets';

const { datefield, firstcreatedfield } = FieldType;
const general = 'Today, Tomorrow, Yesterday';
const past = 'The past week, The past month, The past year';
/**
 * Expected in full for `firstcreatedfield` too, since `futurePresets` lists none of these.
 */
const distant =
  'One week ago, One week from now, One month ago, One month from now, One year ago, One year from now';

test.each([
  {
    comparison: Comparisons.is_not,
    type: datefield,
    labels: `${general}, ${past}, The next week, The next month, The next year, The next number of days, The past number of days, Exact Date/Range`,
  },
  { comparison: Comparisons.is_before, type: datefield, labels: `${general}, ${distant}, Exact Date` },
  // No record was created in the future.
  {
    comparison: Comparisons.is,
    type: firstcreatedfield,
    labels: `Today, Yesterday, ${past}, The past number of days, Exact Date/Range`,
  },
  {
    comparison: Comparisons.is_after,
    type: firstcreatedfield,
    labels: `Today, Yesterday, ${distant}, Exact Date`,
  },
])('dates for "$comparison" of a $type', ({ comparison, type, labels }) => {
  // Comparing one joined text makes a missing, additional or misplaced preset fail alike.
  expect(
    getPresets(comparison, type)
      .map(({ label }) => label)
      .join(', '),
  ).toBe(labels);
});
