/*
 * Runs the save action of the field sheet against a simulated platform. An axios adapter keeps one
 * table in a variable, lets requests change it, and answers from its current state. Each test
 * calls `save`, which puts a field into the store as if a sheet were open and submits it. The test
 * then compares the platform's table with the table, report, records and limits in the stores. A
 * test sets `failure` before it saves to choose which requests fail; `beforeEach` resets it
 * together with the platform and the stores that it fills.
 */
import { AxiosError, AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import { Config } from '@/fields/Config';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultReport } from '@/model/reports/ReportModel';
import { type ApplicationModel, defaultApplication } from '@/model/solutions/ApplicationModel';
import { defaultContext } from '@/stores/SolutionIdContext';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { lookUp } from '@/utils/lookUp';
import type { CreateFieldRouteParams } from './CreateFieldRouteParams';
import type { FieldFormValues } from './generateField';
import { useFieldsFormSubmit } from './useFieldsFormSubmit';

/**
 * The slug doubles as the label. Tests that need another type spread this field and override
 * `field_type`.
 */
const textField = (slug: string, params = {}): FieldModel => ({
  slug,
  label: slug,
  field_type: FieldType.textfield,
  params,
});
/**
 * `platform` starts as this very object and is replaced on each change, so `toBe(table)` proves
 * that no field request took effect. The default value of `name` lets a test see that settings
 * outside the form survive.
 */
const table: ApplicationModel = {
  ...defaultApplication,
  id: 'a1',
  solution: 's1',
  structure: [textField('title'), textField('name', { default_value: 'stored' }), textField('city')],
};
/**
 * The columns start out equal to the slugs of the table, so tests can compare `columns()` directly
 * with `slugs()`.
 */
const report = {
  ...defaultReport,
  id: 'r1',
  application: 'a1',
  solution: 's1',
  owner: 'm1',
  state: { fieldsWindow: { visibleFields: ['title', 'name', 'city'] } },
};
/**
 * With 5 everywhere, one added lookup must leave 4 in both `total` and `lookupfield`.
 */
const counts = {
  total: 5,
  calculated_fields: 5,
  linkedrecordfield: 5,
  lookupfield: 5,
  countfield: 5,
  rollupfield: 5,
  formulafield: 5,
};

/**
 * A platform that responds to field requests with a delay, and computes the values of a lookup only once it
 * exists.
 */
let platform: ApplicationModel;
/**
 * A refused request changes nothing on the platform. With the two lost kinds, the platform has
 * done its work and just the answer is missing. `no records` refuses the list of records alone.
 */
let failure: 'refused' | 'lost response' | 'lost connection' | 'no records' | undefined;
let savedColumns: string[] | undefined;

/**
 * Acts on the request first and builds the answer afterwards, so a response shows the table as it
 * is after the change.
 */
async function answer({ method, url = '', data }: InternalAxiosRequestConfig): Promise<unknown> {
  const body = typeof data === 'string' ? JSON.parse(data) : data;
  // The delay exposes code that does not wait: records requested before the field is stored would
  // be answered from the old table.
  if (url.includes('_field')) await new Promise((resolve) => setTimeout(resolve, 20));
  if (url.includes('add_field_at/')) {
    // An unknown origin gives -1, so `index + 1` is 0 and `Infinity` takes over, which `toSpliced`
    // clamps to the end. For `name` at index 1, the new field goes to index 2.
    const index = platform.structure.findIndex(({ slug }) => slug === body.field_position.origin_slug);
    const structure = platform.structure.toSpliced(index + 1 || Infinity, 0, body.field);
    platform = { ...platform, structure };
  }
  if (url.includes('delete_field/')) {
    platform = { ...platform, structure: platform.structure.filter(({ slug }) => slug !== body.slug) };
  }
  if (url.includes('change_field/')) {
    // The body replaces the stored field as a whole. A setting that the client leaves out of the
    // request is therefore gone.
    const structure = platform.structure.map((field) => (field.slug === body.slug ? body : field));
    platform = { ...platform, structure };
  }
  // Treats any patch as a saved report. As long as this stays undefined, no columns were sent.
  if (method === 'patch') savedColumns = body.state.fieldsWindow.visibleFields;
  // The record tells when it was loaded: it carries the number of fields and the type of `name` at
  // the moment of the answer.
  const records = [
    { id: '1', application_id: 'a1', fields: platform.structure.length, name: typeOf('name') },
  ];
  if (url.includes('records/list/')) return { items: records };
  if (url.includes('records-for-report/')) return { records, related_records: [] };
  if (url.includes('available-fields-limits/')) return counts;
  // Has to come after `records-for-report/`, whose URL also contains `report`.
  if (url.includes('report')) return [report];
  return platform;
}

const typeOf = (slug: string) => platform.structure.find((field) => field.slug === slug)?.field_type;
const slugs = () => stores.applicationListStore.getCurrentApplication('a1').structure.map(({ slug }) => slug);
const columns = () => stores.reportStore.getCurrentReport('r1').state.fieldsWindow?.visibleFields;
const record = () => stores.solutionRecordsStore.getRecord('a1', '1');

/**
 * The tests share the `api` object, so its own adapter is kept here and put back at the end.
 */
const adapter = api.defaults.adapter;
afterAll(() => void (api.defaults.adapter = adapter));

beforeEach(() => {
  platform = table;
  failure = undefined;
  savedColumns = undefined;
  api.defaults.adapter = async (config) => {
    const headers = new AxiosHeaders();
    const failing = { 'no records': 'records/list/', 'lost connection': '' };
    // Failures without an entry in `failing` hit the URLs that contain `_field`.
    if (failure && config.url?.includes(lookUp(failing, failure) ?? '_field')) {
      if (failure.startsWith('lost')) {
        // Runs before the throw, so the change is stored although the client sees a network error.
        await answer(config);
        throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
      }
      const response = { data: {}, status: 400, statusText: 'Refused', headers, config };
      throw new AxiosError('Refused', '400', config, null, response);
    }
    return { data: await answer(config), status: 200, statusText: 'OK', headers, config };
  };
  stores.memberStore.setCurrentMemberId('m1');
  stores.applicationListStore.upsertApplication(table);
  stores.reportStore.setCurrentReport(report);
  // Starts without records, so what `record()` finds later was loaded during the test.
  stores.solutionRecordsStore.setRecords('a1', []);
  stores.fieldLimitsStore.setAvailableFieldLimits(counts);
});

/** Presses Save in a sheet for a field of that type, and returns whether the sheet closes. */
async function save(
  type: FieldType,
  values: FieldFormValues,
  params: Partial<CreateFieldRouteParams>,
  field?: FieldModel,
) {
  const { fieldAction = FieldActions.addNewField } = params;
  // `Config(type)` supplies `name`, the type chosen in the sheet, while `field` supplies the
  // stored slug and settings. Passing a text field with another type thus looks like a change of
  // type.
  stores.fieldStore.setFieldModals('k', {
    fieldType: { ...Config(type), ...field },
    openedField: field && { ...field, name: field.field_type },
  });
  const plenxContext = { ...defaultContext, solutionId: 's1', applicationId: 'a1', reportId: 'r1' };
  const onDone = vi.fn();
  const submit = runHook(() => useFieldsFormSubmit(fieldAction, onDone), {
    context: plenxContext,
    params: { plenxContext, fieldModalKey: 'k', fieldAction, ...params },
  });
  await submit(values, {});
  // The busy state has to end after failed saves too.
  expect(stores.appStore.isLoading).toBe(false);
  // The submit never rejects, so `onDone` is the sign of success. A second call would count as not
  // closed.
  return { isClosed: onDone.mock.calls.length === 1 };
}

test('a lookup added beside a column appears there, with the values computed by the platform', async () => {
  const { isClosed } = await save(FieldType.lookupfield, { label: 'Their name' }, { originSlug: 'name' });
  expect(isClosed).toBe(true);
  const added = slugs()[2]!;
  expect(slugs()).toEqual(['title', 'name', added, 'city']);
  expect(platform.structure.map(({ slug }) => slug)).toEqual(slugs());
  expect([columns(), savedColumns]).toEqual([slugs(), slugs()]);
  const { structure_layout: layout } = stores.applicationListStore.getCurrentApplication('a1');
  expect(layout.fifty_fifty.rows).toEqual([[added, '']]);
  // Three fields and the new one make 4. Records loaded before the field was added would say 3.
  expect(record()?.fields).toBe(4);
  expect(stores.fieldLimitsStore.availableFieldLimits).toMatchObject({ total: 4, lookupfield: 4 });
});

test('a field beside a column that somebody has deleted meanwhile is the last one', async () => {
  await save(FieldType.textfield, { label: 'New' }, { originSlug: 'deleted' });
  // The slug of the new field is not known here, so just the old ones are compared. The next line
  // checks that the platform and the report have the same order.
  expect(slugs().slice(0, 3)).toEqual(['title', 'name', 'city']);
  expect([platform.structure.map(({ slug }) => slug), savedColumns]).toEqual([slugs(), slugs()]);
});

test('a field that the platform rejects shows nowhere, and the sheet stays open', async () => {
  failure = 'refused';
  expect(await save(FieldType.lookupfield, { label: 'Their name' }, {})).toEqual({ isClosed: false });
  expect([slugs(), columns(), savedColumns]).toEqual([['title', 'name', 'city'], slugs(), undefined]);
  expect(stores.fieldLimitsStore.availableFieldLimits).toEqual(counts);
});

test('a field is shown when only the response was lost', async () => {
  failure = 'lost response';
  expect(await save(FieldType.textfield, { label: 'Nickname' }, {})).toEqual({ isClosed: true });
  // The request threw, but the platform had already added the field: 3 + 1.
  expect(slugs()).toHaveLength(4);
  expect(columns()).toEqual(slugs());
});

test('a field whose answer was lost is replaced when it gets another type after all', async () => {
  failure = 'lost connection';
  expect(await save(FieldType.textfield, { label: 'Amount' }, {})).toEqual({ isClosed: false });
  failure = undefined;
  expect(await save(FieldType.numberfield, { label: 'Amount' }, {})).toEqual({ isClosed: true });
  // `toMatchObject` also compares the length of arrays, so the text field of the first attempt
  // must be gone.
  expect(platform.structure.slice(3)).toMatchObject([{ field_type: FieldType.numberfield }]);
  expect(columns()).toEqual(platform.structure.map(({ slug }) => slug));
});

test('a new field is not saved with what was chosen under another type and is not shown now', async () => {
  await save(FieldType.yesnofield, { label: 'Sent' }, {}, textField('sent', { required: true }));
  // Also proves that the field exists; otherwise the falsy check below would pass on a missing
  // field.
  expect(platform.structure[3]).toMatchObject({ label: 'Sent', field_type: FieldType.yesnofield });
  expect(platform.structure[3]?.params.required).toBeFalsy();
});

test('a column of a sub-items field is passed on, not saved', async () => {
  await save(FieldType.textfield, { label: 'Part' }, { shouldCreateField: false });
  expect(stores.fieldStore.addSubItemField).toMatchObject({ label: 'Part', is_new: true });
  expect(platform).toBe(table);
});

test('in a form, a column is saved with its sub-items field, also when only the response was lost', async () => {
  platform = { ...table, structure: [{ ...textField('items'), field_type: FieldType.subitemsfield }] };
  stores.applicationListStore.upsertApplication(platform);
  stores.fieldStore.setSubItemFieldActionId('items');
  failure = 'lost response';
  const column = { label: 'Part ' };
  const isClosed = await save(FieldType.textfield, column, { shouldCreateField: false });
  expect(isClosed).toEqual({ isClosed: true });
  // The label was typed with a space at its end and is stored without it.
  expect(platform.structure[0]?.params.structure).toMatchObject([{ label: 'Part' }]);

  // A colleague has deleted the field. Its settings, which would take the column, are not open.
  platform = table;
  stores.applicationListStore.upsertApplication(table);
  stores.fieldStore.setAddSubItemField(undefined);
  await save(FieldType.textfield, column, { shouldCreateField: false });
  expect(stores.fieldStore.addSubItemField).toBeUndefined();
  // `beforeEach` does not touch this value, so the test must not leave `items` behind for later
  // ones.
  stores.fieldStore.setSubItemFieldActionId('');
});

test('records are reloaded after the type has changed; settings that were not displayed are kept', async () => {
  const params = { fieldAction: FieldActions.modifyField };
  await save(FieldType.textareafield, { label: 'Full name', max_length: '' }, params, table.structure[1]);
  // The type in the record is the new one only if the records were loaded after the change.
  expect(record()?.name).toBe(FieldType.textareafield);
  expect(stores.applicationListStore.getField('a1', 'name')).toMatchObject({
    label: 'Full name',
    field_type: FieldType.textareafield,
    params: { default_value: 'stored' },
  });
  expect(slugs()).toEqual(['title', 'name', 'city']);
});

test('nothing is saved while nobody can tell what records would lose', async () => {
  const choices = ['a', 'b'].map((value) => ({ value, label: value }));
  const field = { ...textField('kind', { choices }), field_type: FieldType.singleselectfield };
  platform = { ...table, structure: [...table.structure, field] };
  stores.applicationListStore.upsertApplication(platform);
  failure = 'no records';
  // Drops choice `a`, so records may lose a value and the sheet has to look at them before it
  // saves.
  const values = { label: 'Kind', choices: choices.slice(1) };
  const { isClosed } = await save(field.field_type, values, { fieldAction: FieldActions.modifyField }, field);
  expect(isClosed).toBe(false);
  // Identity shows that the field was not even replaced by an equal one.
  expect(platform.structure.at(-1)).toBe(field);
});

test("a field of another table than the report's does not become a column", async () => {
  stores.reportStore.setCurrentReport({ ...report, application: 'a2' });
  expect(await save(FieldType.textfield, { label: 'Nickname' }, {})).toEqual({ isClosed: true });
  expect([columns(), savedColumns]).toEqual([['title', 'name', 'city'], undefined]);
});

// Saved as a modification, yet treated like a new field: `useFieldHook` finds a hidden field with
// the same slug. The column is added, but the limits stay, since the field already counted.
test('the hidden auto number becomes a column', async () => {
  const hidden = { ...textField('autonumber', { hidden: true }), field_type: FieldType.autonumberfield };
  platform = { ...table, structure: [...table.structure, hidden] };
  stores.applicationListStore.upsertApplication(platform);
  const params = { fieldAction: FieldActions.modifyField };
  await save(FieldType.autonumberfield, { label: 'Number' }, params);
  expect(savedColumns).toEqual(['title', 'name', 'city', 'autonumber']);
  expect(stores.applicationListStore.getField('a1', 'autonumber')?.params.hidden).toBe(false);
  expect(stores.fieldLimitsStore.availableFieldLimits).toEqual(counts);
});
