/*
 * Checks the pure functions of the countdown: splitting a duration into units, writing a value,
 * building the target moment and telling whether it has passed. The target is tested under two
 * device time zones, which the tests set through process.env.TZ and put back afterwards.
 */
import { afterAll, describe, expect, test } from 'vitest';
import {
  formatUnitValue,
  getDisplayUnitsDataForTimeDifference,
  getTargetTimestampInUTC,
  isTargetInThePast,
} from './countdown';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

// Time that fits no shown unit is dropped: 31 days and 5 hours are one month of 30 days and one
// day. Hidden units flow downwards, so a day and 2.5 hours become 26 hours and 30 minutes.
test.each([
  { shown: ['months', 'days'], remaining: 31 * DAY + 5 * HOUR, values: [1, 1] },
  { shown: ['hours', 'minutes'], remaining: DAY + 2.5 * HOUR, values: [26, 30] },
  { shown: ['months', 'days'], remaining: 20 * DAY, values: [0, 20] },
  { shown: ['weeks', 'seconds'], remaining: 7 * DAY + 999, values: [1, 0] },
  { shown: ['days', 'seconds'], remaining: -1, values: [0, 0] },
  { shown: [], remaining: DAY, values: [] },
])('$remaining ms in $shown are $values', ({ shown, remaining, values }) => {
  // Every unit needs an entry, so all start as hidden. The shown names are written from largest to
  // smallest, which lets the comparison below check the order too.
  const none = { months: false, weeks: false, days: false, hours: false, minutes: false, seconds: false };
  const displayUnits = { ...none, ...Object.fromEntries(shown.map((unit) => [unit, true])) };
  const units = getDisplayUnitsDataForTimeDifference(displayUnits, remaining);
  expect(units.map(({ unit }) => unit)).toEqual(shown);
  expect(units.map(({ value }) => value)).toEqual(values);
});

// No padding is passed, so these cases cover the default of two digits. Without a locale there is
// no grouping.
test.each([
  [7, 'en-US', '07'],
  [123, 'en-US', '123'],
  [1234, 'en-US', '1,234'],
  [1234, 'de-DE', '1.234'],
  [1234, undefined, '1234'],
])('%d in %s is written %s', (value, locale, text) => {
  expect(formatUnitValue(value, locale)).toBe(text);
});

// One zone is behind UTC and one ahead, so using the local day by mistake would show. Midnight UTC
// on 1 January is still 31 December in New York, and 23:59 UTC is already 2 January in Kolkata.
describe.each(['America/New_York', 'Asia/Kolkata'])('on a device in %s', (zone) => {
  // Read while the tests are being collected, before any test body changes the variable.
  const ownZone = process.env.TZ;
  afterAll(() => {
    // Assigning undefined to an environment variable would store the text "undefined", so it has
    // to be deleted.
    if (ownZone === undefined) delete process.env.TZ;
    else process.env.TZ = ownZone;
  });

  test.each([
    ['2027-01-01T00:00:00.000Z', '2027-01-01T00:00:00', '2027-01-01T00:00:00'],
    ['2027-01-01', '2026-07-01T18:30:00', '2027-01-01T18:30:00'],
    ['2027-01-01T23:59:00Z', '2020-02-29T09:00:00', '2027-01-01T09:00:00'],
    ['', '2027-01-01T00:00:00', undefined],
    ['2027-01-01', '', undefined],
    ['2027-01-01', '00:00', undefined],
  ])('the day of "%s" at the time of "%s" is %s', (day, time, local) => {
    // Set before any date is computed. The expected text has no zone and is therefore read as
    // local time in this one.
    process.env.TZ = zone;
    expect(getTargetTimestampInUTC(day, time)).toBe(local && new Date(local).getTime());
  });
});

// The comparison is strict: at 1000 a target of 1000 is not reached yet, while 999 is.
test('a target is reached once its moment has passed', () => {
  expect([undefined, 999, 1000, 1001].map((target) => isTargetInThePast(target, 1000))).toEqual([
    false,
    true,
    false,
    false,
  ]);
});
