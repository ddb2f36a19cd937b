import { expect, type Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';

export { openTable } from '../reports/helpers.ts';

interface Field {
  slug: string;
  label: string;
  params: Record<string, unknown>;
}

interface Layout {
  fifty_fifty: { rows: string[][]; sections: { slug: string; title: string }[] };
  hidden_fields?: string[];
}

type TestRecord = Record<string, unknown> & { id: string };

/** An application of the demo workspace, through the platform's API. */
export async function findTable(url: string, name: string) {
  const member = await TestMember.signedIn({ url });
  const tables: { id: string; name: string; structure: Field[]; structure_layout: Layout }[] =
    await member.get('applications/');
  const table = tables.find((candidate) => candidate.name === name);
  if (!table) throw new Error(`There is no table "${name}"`);
  const path = `applications/${table.id}/`;
  const listRecords = async (): Promise<TestRecord[]> =>
    (await member.rest('POST', `${path}records/list/?offset=0&limit=0`)).body.items;
  const dueOn = ({ due_date }: TestRecord) =>
    (due_date as { to_date?: { date: string | null } } | null)?.to_date?.date ?? '9999';

  return {
    id: table.id,
    layout: table.structure_layout,
    /** Several tasks can have one title: this is the one that a table shows first, sorted by its due date. */
    async findRecord(title: string): Promise<TestRecord> {
      const [record] = (await listRecords())
        .filter((candidate) => candidate.title === title)
        .sort((a, b) => dueOn(a).localeCompare(dueOn(b)));
      if (!record) throw new Error(`There is no record "${title}"`);
      return record;
    },
    countRecords: async (title: string) =>
      (await listRecords()).filter((candidate) => candidate.title === title).length,
    getField(slug: string): Field {
      const field = table.structure.find((candidate) => candidate.slug === slug);
      if (!field) throw new Error(`There is no field "${slug}"`);
      return field;
    },
    /** Moves a record to the trash, as another member would. */
    deleteRecord: (id: string) => member.rest('DELETE', `${path}records/${id}/`),
    addField: (field: Omit<Field, 'params'> & { field_type: string; params: object }) =>
      member.rest('POST', `${path}add_field_at/`, { field, field_position: {} }),
    /** Changes a field's settings, and with them its type if wanted, as another member would. */
    changeField(slug: string, params: Record<string, unknown>, field_type?: string) {
      const field = table.structure.find((candidate) => candidate.slug === slug);
      return member.rest('PUT', `${path}change_field/`, {
        ...field,
        ...(field_type && { field_type }),
        params: { ...field?.params, ...params },
      });
    },
  };
}

/** Tells one of several tasks with the same title from the others, and puts it at the top of its table. */
export async function nameTask({
  url,
  control,
}: {
  url: string;
  control: (command: string, body: object) => Promise<unknown>;
}) {
  const table = await findTable(url, 'Tasks');
  const { id: record } = await table.findRecord('Visual direction, two routes');
  const title = 'Poster';
  await control('change', {
    email: 'priya.raman@kavroplenx.test',
    application: table.id,
    record,
    values: { title, due_date: { to_date: { date: '2020-01-02T00:00:00Z', include_time: false } } },
  });
  return { table: table.id, title, findTask: () => table.findRecord(title) };
}

/** Reloads the page after a record was closed, once the address no longer leads back to it. */
export async function reloadTable(page: Page) {
  await expect(page).not.toHaveURL(/editRecord/);
  await page.reload();
}

/** The open record form. Values are edited in modals, which are closed with "Done". */
export function recordForm(page: Page) {
  const fields = page.getByTestId('edit-record-modal');
  const field = (label: string) => fields.getByText(label, { exact: true });
  return {
    fields,
    field,
    title: page.getByTestId('record-title'),
    save: page.getByTestId('record-save-button'),
    async openRecord(title: string) {
      await page.getByText(title, { exact: true }).first().click();
      await fields.waitFor();
      // Until the record has loaded, the form cannot be used.
      await expect(fields.locator('[inert]')).toHaveCount(0);
    },
    async typeInto(label: string, testId: string, text: string) {
      await field(label).click();
      await page.getByTestId(testId).fill(text);
      await page.getByTestId(testId).press('Enter');
      await expect(page.getByTestId('Modal')).toHaveCount(0);
    },
    done: () => page.getByTestId('RightButton').last().click(),
  };
}

/** Collects the bodies of changing requests from now on. */
export function watchChanges(page: Page, path: string) {
  const bodies: unknown[] = [];
  page.on('request', (request) => {
    const url = request.url();
    const isChange = request.method() !== 'GET' && !url.includes('/list/');
    if (isChange && url.includes(path)) bodies.push(request.postDataJSON());
  });
  return bodies;
}
