import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { beforeEach, expect, test, vi } from 'vitest';
import { api } from '@/api/api';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import { type ApplicationModel, defaultApplication } from '@/model/solutions/ApplicationModel';
import type { StarredEntityModel } from '@/model/solutions/FavoriteModel';
import { Alert } from '@/platform/Alert';
import { changeStored } from '@/stores/changeStored';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { sharedField } from '@/stores/sharedApplication';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { delay } from '@/utils/delay';
import { createFieldCheck } from '../form/createFieldCheck';
import { RecordForm } from '../form/RecordForm';
import { noticeDeletion } from '../noticeDeletion';
import { useSaveRecord } from './useSaveRecord';

const field = (slug: string, params = {}): FieldModel => ({
  slug,
  label: slug,
  field_type: FieldType.textfield,
  params,
});
const table: ApplicationModel = {
  ...defaultApplication,
  id: 'a1',
  structure: [
    {
      ...field('title', { required: true, is_auto_generated: true }),
      field_type: FieldType.recordtitlefield,
    },
    field('code', { required: true }),
    field('note'),
    { ...field('files'), field_type: FieldType.filefield },
    field('reason', { required: true }),
    // Not in the layout.
    field('lost', { required: true }),
  ],
  structure_layout: {
    ...defaultApplication.structure_layout,
    mode: 'fifty_fifty',
    hidden_fields: ['secret'],
    fifty_fifty: {
      rows: [
        ['title', 'code'],
        ['note', 'files'],
        ['section__1', ''],
        ['reason', ''],
      ],
      sections: [
        {
          slug: 'section__1',
          title: 'When it is done',
          visibility_conditions: {
            operator: 'and',
            conditions: [{ field: 'code', comparison: 'is', value: 'done' }],
          },
        },
      ],
    },
  },
};
const stored: RecordModel = { id: 'r1', application_id: 'a1', title: 'Old', code: 'A', note: 'theirs' };

let sent: { method?: string; url?: string; body: Record<string, unknown> }[];
let refuses = false;
/** The record as it is on the platform now. */
let onPlatform: Partial<RecordModel>;

beforeEach(() => {
  forgetWorkspace();
  sent = [];
  refuses = false;
  onPlatform = {};
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    if (config.method === 'get') {
      return { status: 200, statusText: '', headers: {}, config, data: onPlatform };
    }
    const body = JSON.parse(config.data);
    sent.push({ method: config.method, url: config.url, body });
    const response = { status: refuses ? 400 : 200, statusText: '', headers: {}, config };
    if (refuses) throw new AxiosError('Refused', undefined, config, null, { ...response, data: {} });
    // The platform generates the title.
    const data = {
      ...stored,
      ...onPlatform,
      ...body,
      id: body.id ?? 'new',
      application_id: 'a1',
      title: `Made of ${body.code ?? 'A'}`,
    };
    return { ...response, data };
  };
  stores.applicationListStore.upsertApplication(table);
  stores.solutionRecordsStore.setRecords('a1', [stored]);
  stores.recordStore.recordModals.set('k', { ...initialRecordModalData, currentApplication: table });
});

function open(record?: RecordModel) {
  const onClose = vi.fn();
  const check = createFieldCheck({
    applicationId: 'a1',
    recordId: record?.id ?? '',
    linkedApplicationId: '',
  });
  const form = new RecordForm({
    values: record ?? {},
    applicationId: 'a1',
    structure: table.structure,
    layout: table.structure_layout,
    check,
  });
  const save = runHook(() => useSaveRecord(form), {
    context: { applicationId: 'a1' },
    params: { modalKey: 'k', applicationId: 'a1', currentRecord: record, onClose },
  });
  return { form, save, onClose };
}

const held = (id: string) => stores.solutionRecordsStore.getRecord('a1', id);

test('a new record is saved without a generated title, but not without required values', async () => {
  const { form, save, onClose } = open();
  await save();
  expect([sent.length, onClose.mock.calls.length]).toEqual([0, 0]);
  expect([form.getError('title'), form.getError('code')]).toEqual([
    undefined,
    expect.stringContaining('code'),
  ]);

  form.setValue('code', 'B');
  await Promise.all([save(), save()]);
  expect(sent).toMatchObject([{ method: 'post', body: { code: 'B', id: null } }]);
  expect(sent[0]?.body).not.toHaveProperty('title');
  expect(held('new')?.title).toBe('Made of B');
  expect(onClose).toHaveBeenCalledOnce();
});

test('a record whose answer was lost is found again, though the platform has completed its title', async () => {
  const { form, save, onClose } = open();
  form.setStoredValues({ title: 'Made of ' });
  form.setValue('code', 'B');
  stores.memberStore.setCurrentMemberId('me');
  const first_created = { by: 'me', on: new Date().toISOString() };
  const created = { ...stored, id: 'new', code: 'B', title: 'Made of B', first_created };
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    sent.push({ method: config.method, url: config.url, body: {} });
    if (!config.url?.includes('/list/')) throw new AxiosError('Lost', AxiosError.ERR_NETWORK, config);
    return { status: 200, statusText: '', headers: {}, config, data: { items: [created] } };
  };
  await save();
  expect(sent).toHaveLength(2);
  expect(held('new')?.title).toBe('Made of B');
  expect(onClose).toHaveBeenCalledOnce();
});

test('a record that is there although its answer was lost does not take its own unique value', async () => {
  const structure = table.structure.map((item) =>
    item.slug === 'code' ? { ...item, params: { unique: true } } : item,
  );
  stores.applicationListStore.upsertApplication({ ...table, structure });
  stores.memberStore.setCurrentMemberId('me');
  const { form, save, onClose } = open();
  form.updateFields(structure, table.structure_layout);
  form.setValue('code', 'B');
  const { adapter } = api.defaults;
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    throw new AxiosError('Lost', AxiosError.ERR_NETWORK, config);
  };
  await save();
  const first_created = { by: 'me', on: new Date().toISOString() };
  const created = { ...stored, id: 'new', code: 'B', first_created };
  stores.solutionRecordsStore.addRecord('a1', created);
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    sent.push({ method: config.method, url: config.url, body: {} });
    return { status: 200, statusText: '', headers: {}, config, data: { items: [created] } };
  };
  await save();
  api.defaults.adapter = adapter;
  expect(sent.map(({ url }) => url?.includes('/list/'))).toEqual([true]);
  expect(onClose).toHaveBeenCalledOnce();
  // Another record may not have it.
  const next = open();
  next.form.updateFields(structure, table.structure_layout);
  next.form.setValue('code', 'B');
  expect(next.form.getError('code')).toContain('unique');
});

test('only changed values are sent, and the new title appears wherever the record is listed', async () => {
  const { solutionListStore, recordStore } = stores;
  const starred = (id: string) => ({ id, label: 'Old' }) as StarredEntityModel;
  solutionListStore.setEntities([starred('other'), starred('r1')]);
  solutionListStore.setFavoriteRecords([stored]);
  recordStore.setRelatedRecords('a1', [stored]);
  const { form, save, onClose } = open(stored);
  form.setValue('code', 'C');
  await save();
  expect(sent.map(({ body }) => body)).toEqual([{ id: 'r1', code: 'C' }]);
  expect(held('r1')).toMatchObject({ title: 'Made of C', code: 'C', note: 'theirs' });
  expect(solutionListStore.entities.map(({ id, label }) => [id, label])).toEqual([
    ['r1', 'Made of C'],
    ['other', 'Old'],
  ]);
  expect(solutionListStore.favoriteRecords.map(({ title }) => title)).toEqual(['Made of C']);
  expect(recordStore.getRelatedRecord('a1', 'r1')?.title).toBe('Made of C');
  expect(onClose).toHaveBeenCalledOnce();
});

test('a required field that is hidden, or has no place in the form, does not block a new record', async () => {
  const { form, save, onClose } = open();
  form.setValue('code', 'B');
  await save();
  const skipped = new URL(sent[0]!.url!, 'http://x').searchParams.getAll('skip_validation');
  expect(skipped).toEqual(['secret', 'reason', 'lost']);
  expect(onClose).toHaveBeenCalledOnce();
});

test('a value that was invalid when its section was hidden does not block other changes', async () => {
  const { form, save } = open({ ...stored, code: 'done', reason: 'Paid' });
  form.setValue('reason', '');
  expect(form.isValid).toBe(false);
  form.setValue('code', 'B');
  await save();
  expect(sent.map(({ body }) => body)).toEqual([{ id: 'r1', code: 'B' }]);
});

test('a record is not sent before the new choice that it has', async () => {
  let store = () => {};
  const code = {
    ...sharedField(table.id, field('code')),
    read: async () => field('code'),
    write: () => new Promise<void>((resolve) => (store = resolve)),
  };
  const isStored = changeStored(code, (held) => ({ ...held, params: { choices: [] } }));
  const { form, save } = open(stored);
  form.setValue('code', 'new');
  const isSaved = save();
  await delay(10);
  expect(sent).toEqual([]);
  store();
  await Promise.all([isStored, isSaved]);
  expect(sent.map(({ body }) => body.code)).toEqual(['new']);
});

test('a changed list is saved together with what others have stored, even if its push was missed', async () => {
  onPlatform = { files: [{ handle: 'theirs' }] };
  const { form, save } = open(stored);
  form.setValue('files', [{ handle: 'mine' }]);
  await save();
  expect(sent.map(({ body }) => body.files)).toEqual([[{ handle: 'mine' }, { handle: 'theirs' }]]);
});

test('the member is told, once, that the record was deleted by somebody else', async () => {
  const alert = vi.spyOn(Alert, 'alert').mockImplementation(() => {});
  onPlatform = { deleted_date: { date: '2026-01-01', include_time: true } };
  const { form, save, onClose } = open(stored);
  form.setValue('code', 'C');
  await save();
  noticeDeletion(form, { ...stored, ...onPlatform });
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['This record was deleted']);
  expect(onClose).toHaveBeenCalledOnce();

  const own = open(stored);
  await own.form.delete(async () => noticeDeletion(own.form, { ...stored, ...onPlatform }));
  expect(alert).toHaveBeenCalledOnce();

  const refused = open(stored);
  await refused.form.delete(() => Promise.reject(new Error('expected'))).catch(() => {});
  noticeDeletion(refused.form, { ...stored, ...onPlatform });
  expect(alert).toHaveBeenCalledTimes(2);
});

test('after an error, the form stays open with all changes', async () => {
  refuses = true;
  const { form, save, onClose } = open(stored);
  form.setValue('code', 'C');
  await save();
  expect([form.getValue('code'), form.isSubmitting, stores.appStore.isLoading]).toEqual(['C', false, false]);
  expect(held('r1')).toBe(stored);
  expect(onClose).not.toHaveBeenCalled();
});

test('what is corrected or set back after a save without an answer replaces what that save has stored', async () => {
  const { form, save } = open(stored);
  const { adapter } = api.defaults;
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    if (config.method !== 'get') throw new AxiosError('Lost', AxiosError.ERR_NETWORK, config);
    return { status: 200, statusText: '', headers: {}, config, data: {} };
  };
  form.setValue('files', [{ handle: 'wrong' }]);
  form.setValue('code', 'B');
  await save();
  api.defaults.adapter = adapter;
  onPlatform = { files: [{ handle: 'wrong' }, { handle: 'theirs' }], code: 'B' };
  form.setValue('files', [{ handle: 'right' }]);
  form.setValue('code', stored.code);
  await save();
  expect(sent.at(-1)?.body).toMatchObject({ files: [{ handle: 'right' }, { handle: 'theirs' }], code: 'A' });
});

test('a new tag becomes the one that a colleague has saved under the same name in the meantime', async () => {
  const tags = { ...field('tags'), field_type: FieldType.tagsfield };
  stores.applicationListStore.upsertApplication({ ...table, structure: [...table.structure, tags] });
  const summer = { label: 'Summer', solution: '', records: [] };
  const editModal = { ...initialRecordModalData.editModal, tags: [{ ...summer, id: 'mine', isNew: true }] };
  stores.recordStore.recordModals.set('k', {
    ...initialRecordModalData,
    currentApplication: table,
    editModal,
  });
  const { form, save } = open(stored);
  form.setValue('tags', ['other', 'mine']);
  stores.tagsStore.setTags([{ ...summer, id: 'theirs' }]);
  await save();
  expect(sent.map(({ body }) => body)).toEqual([{ id: 'r1', tags: ['other', 'theirs'] }]);
});
