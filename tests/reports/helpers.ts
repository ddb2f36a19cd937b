import { expect, type Locator, type Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import type { ReportModel, ReportState } from '../../src/model/reports/ReportModel.ts';
import type { WidgetModel } from '../../src/model/reports/WidgetModel.ts';
import { chooseTable, openSolution } from '../fixtures.ts';

export async function openTable(page: Page, name: string) {
  await openSolution(page);
  await gridRows(page).first().waitFor();
  await chooseTable(page, name);
  const tab = page.getByTestId('footer-application').filter({ hasText: name });
  await expect(tab).toHaveAttribute('aria-selected', 'true');
  // Disabled while the table loads.
  await expect(tab).toBeEnabled();
  await gridRows(page).first().waitFor();
}

export async function openReportList(page: Page) {
  await page.getByTestId('grid-report-dropdown').click();
  await page.getByTestId('report-list').waitFor();
}

/** Opens another view of the table that is open. */
export async function openReport(page: Page, name: string) {
  await openReportList(page);
  await page.getByTestId(`report-${name}`).first().click();
}

/** Opens one of the view settings, also when their list is open already. */
export async function openSetting(page: Page, name: string) {
  const settings = page.getByTestId('Settings list');
  if (!(await settings.isVisible())) await page.getByTestId('header-settings-button').last().click();
  await settings.getByText(name, { exact: true }).click();
  // The editor may have to load; until then, the last "Done" is that of the list.
  await page.getByTestId('right-button-wrapper').nth(1).waitFor();
}

/** The platform's answer for a dashboard with these widgets: pairs of a type and its parameters. */
export const createWidgets = (widgets: [type: string, params: object][]) =>
  widgets.map(([widget_type, params], position_y) => ({
    id: `w${position_y}`,
    name: widget_type,
    report: 'r',
    tab: 't',
    position_x: 0,
    position_y,
    width: 6,
    height: 4,
    show_name: true,
    show_description: false,
    description_doc: {},
    widget_type,
    params,
    value: params,
  }));

/** Opens the demo dashboard, if wanted with other widgets. */
export async function openDashboard(page: Page, widgets?: Parameters<typeof createWidgets>[0]) {
  if (widgets) {
    const json = createWidgets(widgets);
    await page.route(/dashboard\/widgets\//, (route) => route.fulfill({ json }));
  }
  await openSolution(page);
  await gridRows(page).first().waitFor();
  await openReport(page, 'Studio Dashboard');
}

export function gridRows(page: Page | Locator): Locator {
  return page.getByTestId('grid-row');
}

/** An administrator who works on an application, through the platform's API. */
export async function workOn(url: string, tableName: string) {
  const member = await TestMember.signedIn({ url }, 'priya.raman@kavroplenx.test');
  const tables: { id: string; name: string }[] = await member.get('applications/');
  const table = tables.find(({ name }) => name === tableName)!;
  const path = `applications/${table.id}/records/`;
  const getReports = (): Promise<ReportModel[]> => member.get(`reports/?application=${table.id}`);
  const findReport = async (label: string) => (await getReports()).find((item) => item.label === label)!;
  const getRecordPath = async (title: string) => {
    const { body } = await member.rest('POST', `${path}list/?offset=0&limit=0`);
    return `${path}${body.items.find((item: { title: string }) => item.title === title).id}/`;
  };
  return {
    async getRecords(): Promise<{ title: string; status: { value: string } }[]> {
      return (await member.rest('POST', `${path}list/?offset=0&limit=0`)).body.items;
    },
    getReports,
    /** A report as the platform has stored it. */
    getReport: findReport,
    async getWidget(dashboard: string, name: string, type?: string) {
      const { id: report } = await findReport(dashboard);
      const load = async () => {
        const widgets: WidgetModel[] = await member.get(`dashboard/widgets/?report=${report}`);
        return widgets.find((one) => one.name === name && (!type || one.widget_type === type))!;
      };
      const { id } = await load();
      const getParams = async () => (await load()).params;
      const change = (changes: object) => member.rest('PATCH', `dashboard/widgets/${id}/`, changes);
      return {
        change,
        getParams,
        changeParams: async (params: object) => change({ params: { ...(await getParams()), ...params } }),
      };
    },
    async getSettings(label: string): Promise<ReportState> {
      return (await findReport(label)).state;
    },
    async changeRecord(title: string, values: object) {
      await member.rest('PATCH', await getRecordPath(title), values);
    },
    async deleteRecord(title: string) {
      await member.rest('DELETE', await getRecordPath(title));
    },
    async changeReport(label: string, changes: object) {
      await member.rest('PATCH', `reports/${(await findReport(label)).id}/`, changes);
    },
    async deleteReport(label: string) {
      await member.rest('DELETE', `reports/${(await findReport(label)).id}/`);
    },
    addRecord: (values: object) => member.rest('POST', path, values),
    addField: (field: object) =>
      member.rest('POST', `applications/${table.id}/add_field_at/`, {
        field: { is_new: true, ...field },
        field_position: { position: 'below', origin_slug: 'title' },
      }),
    groupReport(label: string, slug: string, direction = 'asc') {
      const groupbyWindow = { group: [{ field: slug, direction }], collapsed: {} };
      return this.changeReport(label, { state: { groupbyWindow } });
    },
  };
}

/**
 * Counts the elements that re-render from now on. React stores an element's latest props on the DOM node: if they are
 * another object, the element has re-rendered, even if it looks the same.
 */
export async function watchRenders(page: Page, selector: string) {
  const readProps = () =>
    page.evaluate((watched) => {
      const window = globalThis as unknown as { lastProps?: Map<Element, unknown> };
      const propsOf = (element: Element) => {
        const key = Object.keys(element).find((name) => name.startsWith('__reactProps'))!;
        return (element as unknown as Record<string, unknown>)[key];
      };
      const elements = [...document.querySelectorAll(watched)];
      const before = window.lastProps;
      window.lastProps = new Map(elements.map((element) => [element, propsOf(element)]));
      return before ? elements.filter((element) => before.get(element) !== propsOf(element)).length : 0;
    }, selector);
  await readProps();
  return readProps;
}

/** Scrolls a list by a distance per frame, and returns the highest number of mounted rows. */
export function fling(page: Page, distance: number, steps: number, row = 'grid-row'): Promise<number> {
  return page.evaluate(
    async ([by, count, testId]) => {
      const findRows = () => document.querySelectorAll(`[data-testid=${testId}]`);
      let scroller = findRows()[0]!.parentElement!;
      while (getComputedStyle(scroller).overflowY !== 'auto') scroller = scroller.parentElement!;
      let most = 0;
      for (let step = 0; step < count; step++) {
        scroller.scrollTop += by;
        await new Promise(requestAnimationFrame);
        most = Math.max(most, findRows().length);
      }
      return most;
    },
    [distance, steps, row] as const,
  );
}
