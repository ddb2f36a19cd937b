import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { WidgetOf } from '@/api/widgetModels';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { WidgetFilter } from '@/model/reports/widgetFilter';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { navigate } from '@/navigation/navigationRef';
import type { RouteParams } from '@/navigation/RouteParams';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { makeDictionary } from '@/utils/lists';
import { startPlatform, type RunningPlatform } from '../../../../../local-platform/startPlatform.ts';
import { TestMember } from '../../../../../local-platform/test-controls/TestMember.ts';
import { useFigure } from './useFigure';

vi.mock('@/navigation/navigationRef');

type ComparisonWidget = WidgetOf<'comparison-widget'>;

let platform: RunningPlatform;
let member: TestMember;
let widgets: ComparisonWidget[];

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  member = await TestMember.signedIn(platform);
  await member.rest('PATCH', 'users/me/', { timezone: 'Pacific/Auckland' });
  UserTimezone.default().setUseTimezone('Pacific/Auckland');
  const tables: ApplicationModel[] = await member.get('applications/');
  stores.applicationListStore.upsertApplications(makeDictionary(tables, 'id'));
  const projects = tables.find(({ name }) => name === 'Projects');
  const reports: { id: string; view_mode: string }[] = await member.get(
    `reports/?application=${projects?.id}`,
  );
  const dashboard = reports.find(({ view_mode }) => view_mode === 'dashboard');
  widgets = await member.get(`dashboard/widgets/?report=${dashboard?.id}`);
});
afterAll(() => platform.close());

/** The number of a widget that counts, and the number of records in its drill-in. */
async function countBoth(widget: ComparisonWidget, changes: Partial<ComparisonWidget['params']> = {}) {
  const params = { ...widget.params, ...changes, function_type: 'count' };
  const request = { widget_id: widget.id, widget_type: widget.widget_type, widget_params: params };
  const figure = await member.rest('POST', 'dashboard/get-widget-value/', request);

  runHook(() => useFigure({ ...widget, params }, undefined)).openRecords();
  const opened = vi.mocked(navigate).mock.lastCall?.[1] as unknown as RouteParams['DrillIn'];
  const listed = await member.rest('POST', `applications/${opened.appId}/records-for-report/`, {
    report: widget.id,
    use_new_filters: true,
    filter: opened.widgetParams?.filter,
  });
  return { counted: figure.body.current_value as number, listed: listed.body.records.length as number };
}

const named = (name: string) => widgets.find((widget) => widget.name === name)!;

test('the figures of the demo dashboard count the records that their drill-in lists', async () => {
  const figures = widgets.filter((widget) => /progress|comparison|summary/.test(widget.widget_type));
  expect(figures.length).toBeGreaterThan(4);
  for (const widget of figures) {
    const { counted, listed } = await countBoth(widget);
    expect(counted, widget.name).toBe(listed);
    expect(counted, widget.name).toBeGreaterThan(0);
  }
});

test.each(['rolling_window', 'last_vs_one_before'])('so do those with the time frame %s', async (window) => {
  const counts: number[] = [];
  for (const date_field of ['first_created', 'due_date']) {
    for (const period of ['daily', 'weekly', 'monthly', 'quarterly', 'annually', 'unknown']) {
      const { counted, listed } = await countBoth(named('New Tasks'), {
        time_frame: { window, period, date_field },
      });
      expect(counted, `${date_field} ${period}`).toBe(listed);
      counts.push(counted);
    }
  }
  expect(new Set(counts).size).toBeGreaterThan(1);
});

test.each([
  { function_type: 'sum', unit: 'durationfield' },
  { function_type: 'count', unit: undefined }, // 12 records are not 12 seconds
])('the $function_type of durations is written as $unit', ({ function_type, unit }) => {
  const widget = named('New Tasks');
  const field: FieldModel = { slug: 'spent', label: 'Spent', field_type: 'durationfield', params: {} };
  const params = { ...widget.params, function_type };
  const { isInvalid, measuredField } = runHook(() => useFigure({ ...widget, params }, field));
  expect([isInvalid, measuredField?.field_type]).toEqual([false, unit]);
});

const status = (value: string) => ({ field: 'status', comparison: 'is', value });
const either = [status('complete'), status('in_progress')];

test.each([
  { name: '"or"', filter: { operator: 'or', fields: either } },
  { name: 'a filter widget', filter: { operator: 'or', conditions: either } },
  { name: 'nothing', filter: null },
])('so do those with the filter of $name', async ({ filter }) => {
  const { counted, listed } = await countBoth(named('New Tasks'), { filter: filter as WidgetFilter | null });
  expect(counted).toBe(listed);
  expect(counted).toBeGreaterThan(0);
});
