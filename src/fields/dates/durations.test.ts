/*
 * Checks how typed durations become seconds, how seconds become words, and that the two directions
 * agree. The parser and the short writers take the language from the shared `i18n` object, while
 * the writers of cells and group headers get it as an argument. Tests that switch the shared
 * language therefore set it back to English, which the other expectations rely on.
 */
import { expect, test } from 'vitest';
import { dateLocales } from '@/i18n/dateLocales';
import { i18n } from '@/i18n/i18n';
import {
  convertInputDuration,
  formatDuration,
  getDurationFormat,
  getDurationHumanizeValue,
  getFormatTimeByDuration,
  humanizeDuration,
} from './durations';

// A text that is readable only in part gives 0 as a whole. The digits decide what a comma means:
// "1,000 s" is a thousand seconds, but "0,250 h" is a quarter of an hour. "1,2345 h" comes to
// 4444.2 seconds and is rounded, whereas the number 1500 is cut from 1.5 to 1.
test.each([
  ['2h 30m', 9000],
  ['1 day 2 hours', 93_600],
  ['1 hour', 3600],
  ['1.5h', 5400],
  ['.5 h', 1800],
  ['1,5 Std', 5400],
  ['2 godz. 5 min.', 7500],
  ['1,000 s', 1000],
  ['0,250 h', 900],
  ['1,2345 h', 4444],
  ['2 dni 5 godzin 21 minut', 192_060],
  ['3 tage 1 std.', 262_800],
  ['1 годину 5 хвилин', 3900],
  ['20 de minute', 1200],
  ['1時間30分', 5400],
  ['90', 0],
  ['2h 30', 0],
  ['2 hours and 5 minutes', 0],
  ['2h 3 cups', 0],
  ['2 hours thirty', 0],
  ['1:30h', 0],
  ['1/2 hour', 0],
  ['2 Hours 5 MIN', 7500],
  ['2h,30m', 9000],
  ['２時間３０分', 9000],
  ['1 500 min', 90_000],
  ['2H', 0],
  ['2 30 min', 0],
  ['1½ h', 0],
  ['', 0],
  [1500, 1],
])('reads %j as %i seconds', (typed, seconds) => {
  expect(convertInputDuration(typed)).toBe(seconds);
});

test.each([
  ['ru', '1 год', 0], // a year, but an hour in Ukrainian
  ['uk', '1 год', 3600],
  ['bg', '2 години', 0],
  ['pl', '2g 30m', 9000], // days in Italian
  ['it', '2g 30m', 174_600],
  ['de', '3t', 259_200], // hours in Swedish
  ['sv', '3t', 10_800],
])('in "%s", %j is read as %i seconds', async (language, typed, seconds) => {
  await i18n.changeLanguage(language);
  expect(convertInputDuration(typed)).toBe(seconds);
  await i18n.changeLanguage('en');
});

/**
 * 183,845 seconds: a different count above 1 for each unit, so that plurals are covered, including
 * both Slavic ones (2 to 4, and 5).
 */
const total = 2 * 86_400 + 3 * 3600 + 4 * 60 + 5;

// The shared language stays English here, so this also shows that words of other languages are
// understood without switching to them.
test.each(Object.keys(dateLocales))('what is written in "%s" reads back', (language) => {
  for (const style of ['compact', 'standard', 'long']) {
    // The second value has 1 of each unit for the singular forms; 3600 leaves units that are
    // written with a 0.
    for (const seconds of [total, 86_400 + 3600 + 60 + 1, 3600]) {
      const text = humanizeDuration(seconds, style, 'dd:hh:mm:ss', language);
      expect(convertInputDuration(text), text).toBe(seconds);
    }
  }
});

// There are no days in this format, so the largest value is written as "51h 4m 5s".
test('the short format can be parsed again', () => {
  for (const seconds of [1, 60, 5400, 3661, total]) {
    expect(convertInputDuration(getFormatTimeByDuration(seconds))).toBe(seconds);
  }
  expect([getFormatTimeByDuration(0), getFormatTimeByDuration(null, true)]).toEqual(['', '0h 0m']);
});

// 4830 seconds are 80.5 minutes, which round up to 81.
test.each([
  [4830, 'hh:mm', 'standard', '1 hr 21 mins'],
  [4830, 'hh:mm', 'compact', '1h 21m'],
  [30, 'hh:mm', 'long', '1 minute'],
  [7199, 'hh:mm', 'standard', '2 hrs 0 mins'], // rounding up carries over into the hours
  [3_600_000, 'hh', 'long', '1,000 hours'],
  [-5400, 'hh:mm', 'compact', '-1h 30m'],
  [0, 'hh:mm', 'long', ''],
  [60, '', 'long', ''],
  [60, 'mm', 'pill', ''],
])('%i seconds in %s, %s, are "%s"', (seconds, format, style, text) => {
  expect(formatDuration(seconds, format, style)).toBe(text);
});

// The same 4830 seconds are cut to 80 minutes here.
test.each([
  [4830, 'hh:mm', 'standard', '1 hr 20 mins'],
  [4830, 'mm', 'standard', '80 mins'],
  [90_000, 'dd:hh', 'long', '1 day 1 hour'],
  [3_600_000, 'dd', 'long', '41 days'],
  [30, 'hh:mm', 'long', '0 minutes'], // an empty string would mean a group without a value
])('%i seconds in %s, %s, are grouped under "%s"', (seconds, duration_format, display_format, text) => {
  const selectedLanguage = { value: 'en' };
  expect(getDurationHumanizeValue(seconds, { duration_format, display_format, selectedLanguage })).toBe(text);
});

test.each([
  ['ru', 'long', '2 дня 1 час 5 минут'],
  ['pl', 'long', '2 dni 1 godzina 5 minut'],
  ['ro', 'long', '2 zile 1 oră 5 minute'],
  ['hi', 'standard', '2 दिन 1 घंटा 5 मिनट'],
])('numbers in "%s" have the right form of their unit', (language, style, text) => {
  expect(humanizeDuration(176_700, style, 'dd:hh:mm', language)).toBe(text);
});

test('the short format has the words of the member', async () => {
  await i18n.changeLanguage('hi');
  expect([getFormatTimeByDuration(5400), formatDuration(5400, 'hh:mm', 'long')]).toEqual([
    '1 घं 30 मि',
    '1 घंटा 30 मिनट',
  ]);
  await i18n.changeLanguage('en');
});

test('a cell keeps the units that are 0', () => {
  expect(humanizeDuration(3600, 'long', 'hh:mm', 'en')).toBe('1 hour 0 minutes');
  expect(humanizeDuration(3600, 'long', 'hh:mm', 'sv')).toBe('1 timme 0 minuter');
});

// The result follows the fixed order of units, so an added "dd" comes first.
test('a unit is toggled', () => {
  expect([getDurationFormat('mm', 'hh:mm'), getDurationFormat('dd', 'hh:mm')]).toEqual(['hh', 'dd:hh:mm']);
});
