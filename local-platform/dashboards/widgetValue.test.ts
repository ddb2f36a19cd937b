/*
 * Asks a running platform for widget values over its REST API and compares them with a handful of
 * known records. The tests share one platform, member and application, which are set up once, and
 * the clock stands still so that "yesterday" is a fixed day. Later tests delete a field and at
 * last the whole solution, so their order matters.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let member: TestMember;
let solution: string;
let application: string;

beforeAll(async () => {
  // Already Thursday in Tokyo.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2027, 2, 10, 23, 30) });
  // Starts after the clock is set. Only `Date` is faked, so timers still run and requests can
  // finish.
  platform = await startPlatform({ port: 0 });
  member = await TestMember.signedIn(platform);
  // At 23:30 UTC on 10 March it is 08:30 on 11 March in Tokyo. Yesterday is therefore the 10th;
  // reckoned in UTC it would be the 9th, and the expected figures would not come out.
  await member.rest('PATCH', 'users/me/', { timezone: 'Asia/Tokyo' });
  const { id, applications } = (await member.rest('POST', 'solutions/', {})).body;
  [solution, application] = [id, applications[0].id];
  const path = `applications/${application}/`;
  for (const [slug, field_type] of [
    ['size', 'numberfield'],
    ['day', 'datefield'],
  ])
    await member.rest('POST', `${path}add_field_at/`, {
      field: { slug, label: slug, field_type, params: {} },
    });
  const add = async (size: number | undefined, day: number) => {
    const date = `2027-03-${String(day).padStart(2, '0')}T00:00:00Z`;
    return (await member.rest('POST', `${path}records/`, { size, day: { date, include_time: false } })).body
      .id;
  };
  await add(10, 10);
  await add(30, 10);
  // A record without a size is counted, but is no number: the average of that day is 40 / 2 = 20,
  // not 40 / 3.
  await add(undefined, 10);
  await add(5, 9);
  // A deleted record must not be measured; otherwise the sum of the 10th would be 1040 and its
  // count 4.
  await member.rest('DELETE', `${path}records/${await add(1000, 10)}/`);
});
afterAll(async () => {
  await platform.close();
  vi.useRealTimers();
});

const ask = async (params: object, widget_type = 'summary-card-widget') =>
  (
    await member.rest('POST', 'dashboard/get-widget-value/', {
      widget_type,
      widget_params: { application, field_slug: 'size', ...params },
    })
  ).body;

// The 10th has the sizes 10 and 30 and one empty, the 9th only 5. The range is the largest less
// the smallest: 30 - 10 = 20, and 5 - 5 = 0.
test.each([
  { function_type: 'count', current: 3, previous: 1 },
  { function_type: 'sum', current: 40, previous: 5 },
  { function_type: 'average', current: 20, previous: 5 },
  { function_type: 'min', current: 10, previous: 5 },
  { function_type: 'max', current: 30, previous: 5 },
  { function_type: 'range', current: 20, previous: 0 },
])('yesterday the $function_type was $current, the day before $previous', async (sample) => {
  const { function_type, current: current_value, previous: previous_value } = sample;
  const time_frame = { date_field: 'day', period: 'daily', window: 'last_vs_one_before' };
  const value = await ask({ function_type, time_frame });
  expect(value).toEqual({ current_value, previous_value, invalid: false });
});

test.each([
  { function_type: 'average', left: null },
  { function_type: 'max', left: null },
  { function_type: 'sum', left: 0 },
  { function_type: 'count', left: 0 },
])('the $function_type of nothing is $left', async ({ function_type, left }) => {
  // No size is above 5000, so no record is left to measure.
  const filter = { operator: 'and', fields: [{ field: 'size', comparison: 'is_greater_than', value: 5000 }] };
  expect((await ask({ function_type, filter })).current_value).toBe(left);
});

test('a widget says that a field which it names was deleted', async () => {
  const field = { slug: 'gone', label: 'Gone', field_type: 'datefield', params: {} };
  await member.rest('POST', `applications/${application}/add_field_at/`, { field });
  const chart = { values: [{ slug: 'size' }], categories: [{ slug: 'gone' }] };
  const askAll = async () => {
    // The deleted field is named in turn as the measured field, as the date field and as a chart's
    // category. The third question names no field at all and must stay valid.
    const answers = [
      await ask({ field_slug: 'gone' }),
      await ask({ time_frame: { date_field: 'gone', period: 'daily' } }),
      await ask({ field_slug: undefined }),
      await ask(chart, 'chart-widget'),
    ];
    return answers.map(({ invalid, error }) => invalid ?? error);
  };
  // Asked before the deletion too, so that the answers below can only come from it.
  expect(await askAll()).toEqual([false, false, false, false]);
  await member.rest('POST', `applications/${application}/delete_field/`, { slug: 'gone' });
  expect(await askAll()).toEqual([true, true, false, true]);
});

// Must stay last, as it deletes the solution that the other tests use.
test('a widget says that its solution was deleted', async () => {
  expect((await ask({})).invalid).toBe(false);
  await member.rest('POST', `solutions/${solution}/mark_as_deleted/`);
  expect((await ask({})).invalid).toBe(true);
});
