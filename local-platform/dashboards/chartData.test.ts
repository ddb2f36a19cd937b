import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Application } from '../data/types.ts';
import { type RunningPlatform, startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let demo: TestMember;
let applications: Application[];

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  demo = await TestMember.signedIn(platform);
  applications = await demo.get('applications/');
});
afterAll(() => platform.close());

async function ask(application: Application, params: object) {
  const count = { slug: 'title', aggregation: { type: 'count' } };
  const { body } = await demo.rest('POST', 'dashboard/get-widget-value/', {
    widget_type: 'chart-widget',
    widget_params: { application: application.id, chart_type: 'column', values: [count], ...params },
  });
  return body.data;
}

test('counts every record once for each of its values, whatever field the categories come from', async () => {
  const severalValues = ['userfield', 'linkedrecordfield', 'tagsfield', 'multipleselectfield'];
  for (const application of applications) {
    const all = (await ask(application, {})).data.series[0]?.data[0] ?? 0;
    for (const { slug, field_type } of application.structure) {
      const { data } = await ask(application, { categories: [{ slug }] });
      const counts: number[] = data.series[0]?.data ?? [];
      const sum = counts.reduce((total, value) => total + value, 0);
      const isRight = severalValues.includes(field_type) ? sum >= all : sum === all;
      expect(isRight, `${application.name}, ${slug} (${field_type}): ${sum} of ${all}`).toBe(true);
    }
  }
});

test.each([
  // A total is that of the records: the averages of the groups have another average.
  { measure: 'avg margin', by: ['status'], total: { aggregation: 'AVERAGE', formattedValue: '28%' } },
  { measure: 'sum budget', by: ['status'], total: { aggregation: 'TOTAL', formattedValue: '$647,000' } },
  {
    measure: 'max estimated',
    by: ['status'],
    total: { formattedValue: expect.stringMatching(/^[\d.]+ hours$/) },
  },
  { measure: 'count title', by: ['status', 'priority'], total: { formattedValue: '26' } },
])('calculates $measure by $by', async ({ measure, by, total }) => {
  const [type, slug] = measure.split(' ');
  const projects = applications.find(({ name }) => name === 'Projects')!;
  const { totals } = await ask(projects, {
    values: [{ slug, aggregation: { type } }],
    categories: by.map((category) => ({ slug: category })),
  });
  expect(totals).toMatchObject([total]);
});

test('the categories of a chart are in the order of the choices, or the other way round', async () => {
  const projects = applications.find(({ name }) => name === 'Projects')!;
  const { choices } = projects.structure.find(({ slug }) => slug === 'status')!.params;
  const labels = (choices as { label: string }[]).map(({ label }) => label);
  const order = async (sort_direction: string): Promise<string[]> =>
    (await ask(projects, { categories: [{ slug: 'status', sort_direction }] })).data.categories;
  const shown = await order('asc');
  expect(shown).toEqual(labels.filter((label) => shown.includes(label)));
  expect(await order('desc')).toEqual(shown.toReversed());
});

test.each(['day', 'month', 'year'])(
  'a bar of a chart by %s opens the records of its period alone',
  async (nested_option) => {
    const tasks = applications.find(({ name }) => name === 'Tasks')!;
    const { data } = await ask(tasks, { categories: [{ slug: 'due_date', nested_option }] });
    const periods = data.groupFilters.flatMap(
      ({ fields }: { fields: { value: { date_mode_value: { lower: string; upper: string } } | null }[] }) =>
        fields.flatMap(({ value }) => value?.date_mode_value ?? []),
    );
    const length = { day: 10, month: 7, year: 4 }[nested_option];
    expect(periods.length).toBeGreaterThan(0);
    for (const { lower, upper } of periods) expect(upper.slice(0, length)).toBe(lower.slice(0, length));
  },
);

test('a part of a chart counts the records that match the filters of its category and its series', async () => {
  const tasks = applications.find(({ name }) => name === 'Tasks')!;
  const { data } = await ask(tasks, { categories: [{ slug: 'due_date' }, { slug: 'assigned_to' }] });
  for (const series of data.series) {
    for (const [index, count] of series.data.entries()) {
      const fields = [...data.groupFilters[index].fields, ...series.filter.fields];
      const part = await ask(tasks, { filter: { operator: 'and', fields } });
      expect(part.data.series[0]?.data[0] ?? 0).toBe(count);
    }
  }
});
