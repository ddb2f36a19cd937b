/*
 * Runs the optimistic save of a field against the real stores, with only the loading of the
 * application mocked and the sending passed in as a function. The labels are compared in two
 * places, the table and an open record form, because a save must change both and a rollback must
 * restore both.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ApplicationService } from '@/api/ApplicationService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { forgetWorkspace } from './forgetWorkspace';
import { saveFieldDefinition } from './saveFieldDefinition';
import { stores } from './stores';

const { applicationListStore, recordStore } = stores;
const makeField = (slug: string, label = slug): FieldModel => ({
  slug,
  label,
  field_type: FieldType.textfield,
  params: {},
});
const application = {
  ...defaultApplication,
  id: 'a',
  structure: ['x', 'y', 'z'].map((slug) => makeField(slug)),
};
const rename = (label: string) => (field: FieldModel) => ({ ...field, label });
const refuse = () => Promise.reject(new Error('expected'));
const getLabels = () => ({
  table: applicationListStore
    .getCurrentApplication('a')
    .structure.map(({ label }) => label)
    .join(' '),
  form: recordStore.recordModals
    .get('form')
    ?.currentApplication.structure.map(({ label }) => label)
    .join(' '),
});

const load = vi.spyOn(ApplicationService, 'getApplicationById');

beforeEach(() => {
  forgetWorkspace();
  // By default the platform's version cannot be loaded, so a save works from the stored field.
  // This also replaces the answer that an earlier case may have set.
  load.mockRejectedValue(new Error('expected'));
  applicationListStore.upsertApplication(application);
  recordStore.setRecordModals('form', { ...initialRecordModalData, currentApplication: application });
});

test('a changed field is shown at once, and rolled back when the request fails', async () => {
  // Not awaited yet: the new label is stored before the first await inside, so both places must
  // already show it on the next line.
  const saved = saveFieldDefinition(application, 'x', rename('X'), async () => undefined);
  expect(getLabels()).toEqual({ table: 'X y z', form: 'X y z' });
  expect(await saved).toBe(true);

  // The form still passes in the application that it was opened with.
  const refused = saveFieldDefinition(application, 'y', rename('Y'), refuse);
  // X survives although the passed application still says x, because the save starts from the
  // stored application with the same id.
  expect(getLabels()).toEqual({ table: 'X Y z', form: 'X Y z' });
  expect(await refused).toBe(false);
  expect(getLabels()).toEqual({ table: 'X y z', form: 'X y z' });
});

test('the rollback keeps a concurrent change by another member', async () => {
  await saveFieldDefinition(application, 'x', rename('mine'), () => {
    // The push puts another field object in place while the request is running. The store then no
    // longer holds the changed one, so the rollback is skipped.
    applicationListStore.updateApplicationField('a', [makeField('x', 'theirs')]);
    return refuse();
  });
  expect(getLabels().table).toBe('theirs y z');
});

test.each(['was pushed', 'is only on the platform'])('a change by others that %s is kept', async (place) => {
  const theirs = { ...makeField('x'), params: { help_text: 'theirs' } };
  if (place === 'was pushed') applicationListStore.updateApplicationField('a', [theirs]);
  else load.mockResolvedValue({ ...application, structure: [theirs] });
  const sent: FieldModel[] = [];
  const send = async (field: FieldModel) => void sent.push(field);
  await saveFieldDefinition(application, 'x', rename('mine'), send);
  // The change is applied to their version, so their help text is sent along with the new label.
  expect(sent).toEqual([{ ...theirs, label: 'mine' }]);

  applicationListStore.upsertApplication({ ...application, structure: [] });
  // The field is gone from the stored structure, so the save ends before anything is sent.
  expect(await saveFieldDefinition(application, 'x', rename('deleted'), send)).toBe(false);
  expect(sent).toHaveLength(1);
});
