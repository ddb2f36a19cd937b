import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { FilterConditionModel, FilterItemModel } from '@/model/reports/filterTree';
import { removeFieldSlugFromReport } from '@/model/reports/removeFieldSlugFromReport';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useFieldsToDisplay } from './useFieldsToDisplay';

const { applicationListStore, fieldLimitsStore, memberStore, reportStore } = stores;

const on = (field: string): FilterConditionModel => ({ field, comparison: 'is', value: 'x' });
const rule = (...fields: string[]) => ({
  type: 'record' as const,
  color: '#fff',
  filter: { operator: 'or' as const, groups: null, fields: fields.map(on) },
});
const field = (slug: string, type: FieldType, params: FieldParamsModel = {}): FieldModel => ({
  slug,
  label: slug.toUpperCase(),
  field_type: type,
  params,
});

const sortedBy = (slug: string) => ({ field: slug, direction: SortDirection.asc });

const report: ReportModel = {
  ...defaultReport,
  id: 'r',
  application: 'a',
  owner: 'm1',
  state: {
    fieldsWindow: { visibleFields: ['title', 'status', 'home', 'home.city'] },
    filterWindow: {
      opened: false,
      new_filters: {
        operator: 'and',
        conditions: [
          on('status'),
          on('never_shown'),
          { is_group: true, operator: 'or', conditions: [on('status')] },
          on('home.city'),
          on('home.zip'),
        ],
      },
    },
    spotlightWindow: { spotlights: [rule('status'), rule('status', 'never_shown')] },
    locationByWindow: { selectedFieldSlug: 'home' },
    stackByWindow: { columnFieldSlug: 'status', swimlaneFieldSlug: null },
    sortWindow: {
      sort: [sortedBy('home.city'), sortedBy('status')],
      customSortApplied: true,
      customSortEnabled: false,
      customSortIds: null,
    },
    groupbyWindow: { group: [sortedBy('home')], collapsed: {} },
  },
};

/** "a (b)" means a condition on field a, and a group with one on field b. */
const draw = (items: FilterItemModel[] = []): string =>
  items.map((item) => ('conditions' in item ? `(${draw(item.conditions)})` : item.field)).join(' ');
const getConditions = ({ state }: ReportModel) => ({
  filter: draw(state.filterWindow?.new_filters.conditions),
  spotlights: state.spotlightWindow?.spotlights.map(({ filter }) => draw(filter.fields)),
});

const structure = [
  field('status', FieldType.statusfield),
  field('home', FieldType.addressfield),
  field('due', FieldType.duedatefield, { linked_field: 'status' }),
  field('lookup', FieldType.lookupfield),
];

function setUp() {
  const save = vi.spyOn(ReportService, 'updateReport').mockResolvedValue();
  vi.spyOn(SolutionService, 'getReportsByApplication').mockResolvedValue([report]);
  return { ...runHook(useFieldsToDisplay, { context: { reportId: 'r', applicationId: 'a' } }), save };
}

beforeEach(() => {
  memberStore.setCurrentMemberId('m1');
  applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure });
  reportStore.setCurrentReport(report);
});
afterEach(() => vi.restoreAllMocks());

test.each([
  {
    what: 'nothing',
    visible: ['title', 'status', 'home', 'home.city'],
    filter: 'status never_shown (status) home.city home.zip',
    spotlights: ['status', 'status never_shown'],
  },
  {
    what: 'a field: conditions on fields that were never shown stay',
    visible: ['title', 'home', 'home.city'],
    filter: 'never_shown () home.city home.zip',
    spotlights: ['never_shown'],
  },
  {
    what: 'a compound field, but not its part',
    visible: ['title', 'status', 'home.city'],
    filter: 'status never_shown (status) home.city',
    spotlights: ['status', 'status never_shown'],
  },
])('hiding $what', ({ visible, filter, spotlights }) => {
  expect(getConditions(removeFieldSlugFromReport(visible, report))).toEqual({ filter, spotlights });
});

test('hiding a field saves only what changes', async () => {
  const { removeField, save } = setUp();
  await removeField('home.city');
  expect(save.mock.calls).toMatchObject([
    [{ state: { fieldsWindow: { visibleFields: ['title', 'status', 'home'] } } }, 'r'],
  ]);
  expect(Object.keys(save.mock.calls[0]?.[0].state ?? {})).toEqual(['fieldsWindow', 'filterWindow']);
});

test('deleting a field: nothing changes before the response, nor after an error', async () => {
  const { deleteField, save } = setUp();
  const counts = { total: 5, lookupfield: 1, calculated_fields: 1 } as never;
  fieldLimitsStore.setAvailableFieldLimits(counts);
  const answer = { ...defaultApplication, id: 'a', structure: structure.slice(0, 1) };
  const request = vi
    .spyOn(SolutionService, 'deleteFieldFromReport')
    .mockRejectedValueOnce(new Error('expected'));
  await expect(deleteField('home')).rejects.toThrow('expected');
  expect(reportStore.getCurrentReport('r')).toBe(report);
  expect(fieldLimitsStore.availableFieldLimits).toMatchObject({ total: 5 });

  request.mockResolvedValue(answer);
  await deleteField('home');
  expect(applicationListStore.getCurrentApplication('a').structure).toEqual(answer.structure);
  expect(fieldLimitsStore.availableFieldLimits).toMatchObject({ total: 6 });
  const changed = reportStore.getCurrentReport('r');
  expect(changed.state.fieldsWindow?.visibleFields).toEqual(['title', 'status']);
  expect(changed.state.locationByWindow?.selectedFieldSlug).toBeUndefined();
  expect(getConditions(changed).filter).toBe('status never_shown (status)');
  expect(changed.state.sortWindow?.sort).toEqual([sortedBy('status')]);
  expect(changed.state.groupbyWindow?.group).toEqual([]);
  expect(save).toHaveBeenCalledTimes(1);

  // A field of another table does not concern the report.
  await deleteField('status', 'other');
  expect(reportStore.getCurrentReport('r')).toBe(changed);
});

test('a field that others depend on cannot be deleted, even if those are not shown', () => {
  const { getDeleteMessageAlertData } = setUp();
  expect(getDeleteMessageAlertData(structure[0])).toMatchObject({
    canBeDeleted: false,
    deleteMessage: expect.stringContaining(
      'STATUS Field is not able to be deleted because it is currently linked to the DUE',
    ),
  });
  expect(getDeleteMessageAlertData(structure[1])).toMatchObject({ canBeDeleted: true });
  const clients = { id: 'b', name: 'Clients', structure: [field('projects', FieldType.linkedrecordfield)] };
  applicationListStore.upsertApplication({ ...defaultApplication, ...clients });
  const params = { linked_application: 'b', symmetric_field: 'projects' };
  expect(getDeleteMessageAlertData(field('status', FieldType.linkedrecordfield, params))).toMatchObject({
    canBeDeleted: true,
    // The field that is deleted with it has a name of its own.
    deleteMessage: expect.stringContaining('the link to PROJECTS field in the Clients'),
  });
  const toUnseen = field('status', FieldType.linkedrecordfield, { linked_application: 'unseen' });
  expect(getDeleteMessageAlertData(toUnseen)).toMatchObject({
    canBeDeleted: true,
    deleteMessage: expect.stringContaining('want to delete STATUS'),
  });
});
