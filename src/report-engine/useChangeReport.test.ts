/*
 * Checks how changes to a report's settings, such as sorting, grouping, filters and folded groups,
 * reach the store and the platform. The tests put a report "r" in the shared stores, call the
 * writers of several hooks, and replace the services with spies, so that the platform's version
 * can differ from the one on this device. A save applies the change to the platform's version and
 * sends just the changed windows. Depending on lock, owner, template and mode, a change stays on
 * the device, goes to the report, or goes into the parameters of a widget.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { heldReport } from '@/live/heldReport';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import { Comparisons } from '@/model/reports/Comparisons';
import type { FilterItemModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { defaultReport, type ReportModel, type ReportState } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import type { WidgetParams } from '@/model/reports/WidgetModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { forgetChanges, reapplyChanges } from '@/stores/changeStored';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { onChangeSortWindow, updateSortWindow } from './sortWindow';
import { useGroup } from './useGroup';
import { useNewFilter } from './useNewFilter';
import { useUpdateGroup } from './useUpdateGroup';
import { useUpdateSort } from './useUpdateSort';
import { useUpdateWindow } from './useUpdateWindow';

const byTitle = [{ field: 'title', direction: SortDirection.asc }];
const { reportStore } = stores;
const getState = () => reportStore.getCurrentReport('r').state;
/**
 * The owner is the current member set in beforeEach, so the report is the member's own unless a
 * test passes another owner. The state comes last and wins over one in the changes.
 */
const store = (state: ReportState, changes: Partial<ReportModel> = {}) =>
  reportStore.setCurrentReport({ ...defaultReport, id: 'r', owner: 'm1', ...changes, state });

function useWriters() {
  const { setCollapse } = useGroup();
  return {
    ...useUpdateSort(),
    ...useUpdateGroup(),
    ...useNewFilter(),
    updateWindow: useUpdateWindow(),
    setCollapse,
  };
}

/**
 * Call it after the store has the settings that the platform should hold: the report is read here
 * once, and later calls of store change this device only.
 */
function setUp() {
  const send = vi.spyOn(ReportService, 'updateReport').mockResolvedValue();
  // The platform holds what this device showed when the hook was created.
  const stored = reportStore.getCurrentReport('r');
  const load = vi.spyOn(SolutionService, 'getReportsByApplication').mockResolvedValue([stored]);
  return { ...runHook(useWriters, { context: { reportId: 'r', applicationId: 'a' } }), send, load };
}

// The stores outlive a test, so the report, the member and the kept changes are set anew. The
// application has "title" as its only field, which makes rules on other fields count as deleted.
beforeEach(() => {
  stores.memberStore.setCurrentMemberId('m1');
  const title: FieldModel = { slug: 'title', label: '', field_type: 'recordtitlefield', params: {} };
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'a', structure: [title] });
  forgetChanges({ key: 'report r' });
  store({});
});
afterEach(() => {
  stores.solutionTemplateStore.setSolutionTemplateId('');
  vi.restoreAllMocks();
});

test('a change is applied to the settings on the platform, and sends only its own window', async () => {
  const { updateWindow, send, load } = setUp();
  const newer = {
    groupbyWindow: { group: byTitle, collapsed: { title: ['A'] } },
    fieldsWindow: { visibleFields: ['new'] },
  };
  // The platform's version has a grouping and visible fields that this device has never loaded.
  load.mockResolvedValue([{ ...defaultReport, id: 'r', state: newer }]);
  const saved = updateWindow('groupbyWindow', { collapsed: {} });
  // updateWindow shows its change before the save is done, whereas updateSort waits for the
  // response when the report can be saved.
  expect(getState()).toEqual({ groupbyWindow: { collapsed: {} } });
  await saved;
  // The group comes from the platform and the empty collapsed from the change. The visible fields
  // differ from those on this device too, but were not changed here, so they are not sent.
  expect(send.mock.calls).toEqual([[{ state: { groupbyWindow: { group: byTitle, collapsed: {} } } }, 'r']]);
});

test('folding a group leaves those of other fields folded', async () => {
  const collapsed = { owner: ['Ann'], title: ['A', 'B'] };
  store({ groupbyWindow: { group: byTitle, collapsed } });
  const { setCollapse } = setUp();
  // With false as the last argument, the title "C" is added to the folded ones of its field.
  await setCollapse('title', 'C', false);
  expect(getState().groupbyWindow?.collapsed).toEqual({ owner: ['Ann'], title: ['A', 'B', 'C'] });
});

test('sort rules replace a manual order, clearing them does not', () => {
  expect(updateSortWindow({}, byTitle)).toEqual({ sort: byTitle });
  // Only customSortEnabled may change below; the ids must survive, so that the manual order can be
  // turned on again.
  const byHand = { customSortApplied: true, customSortEnabled: true, customSortIds: ['b', 'a'] };
  expect(updateSortWindow({ sort: byTitle, ...byHand }, [])).toEqual({ sort: [], ...byHand });
  expect(updateSortWindow({ sort: [], ...byHand }, byTitle)).toEqual({
    sort: byTitle,
    ...byHand,
    customSortEnabled: false,
  });
  // A rule that was there, but not in effect.
  expect(onChangeSortWindow({ sort: byTitle, ...byHand }, byTitle[0]!)).toEqual({
    sort: byTitle,
    ...byHand,
    customSortEnabled: false,
  });
});

test.each([
  { what: 'a locked report', changes: { is_locked: true } },
  { what: "a colleague's shared report", changes: { owner: 'm2' } },
  { what: 'a report of a previewed template', changes: {}, template: 't' },
])('$what changes on this device only', ({ changes, template = '' }) => {
  const { updateSort, send } = setUp();
  stores.solutionTemplateStore.setSolutionTemplateId(template);
  // The report changes after updateSort was obtained, so the function has to go by the report as
  // it is when called.
  store({}, changes);
  // Not awaited, because the change must be in the store as soon as the call returns.
  void updateSort([], byTitle);
  expect(getState().sortWindow?.sort).toEqual(byTitle);
  expect(send).not.toHaveBeenCalled();
});

test('when a report is unlocked, it shows its saved settings again, and then what is changed in them', async () => {
  const { updateSort, load } = setUp();
  store({}, { is_locked: true });
  await updateSort([], byTitle);
  reportStore.setCurrentReport({ ...reportStore.getCurrentReport('r'), is_locked: false });
  // The unlocked copy above still carries the sort rules that were set under the lock. This call
  // takes them out again.
  reapplyChanges(heldReport('r'));
  expect(getState().sortWindow?.sort).toBeUndefined();
  load.mockResolvedValue([reportStore.getCurrentReport('r')]);
  const descending = [{ field: 'title', direction: SortDirection.desc }];
  await updateSort([], descending);
  expect(getState().sortWindow?.sort).toEqual(descending);
});

test.each(['drillIn', 'module'] as const)(
  'in a widget (%s), only the changed setting is saved, not what a member has chosen or others have replaced',
  async (mode) => {
    const { dashboardStore, memberStore } = stores;
    memberStore.setMembers([{ id: 'm1', role: MemberRole.accountAdministrator } as unknown as MemberModel]);
    // The filter saved with the widget. Widget "f" is connected to "r", so chooseFilter below
    // changes the filter of "r" in the store, and that choice must not end up in the saved
    // parameters.
    const filter = { fields: [{ field: 'owner', comparison: Comparisons.is, value: 'ann' }] };
    const connected = { connected_widgets: ['r'] };
    dashboardStore.setWidgets([
      { id: 'r', widget_type: 'list-view-widget', name: 'Old name', position_x: 1, params: { filter } },
      { id: 'f', widget_type: 'filter-widget', params: connected },
    ]);
    dashboardStore.chooseFilter('f', { field: 'status', comparison: Comparisons.is, value: 'done' });
    // Changed by the author since this member has opened the dashboard.
    let stored: WidgetParams = { filter, goal: '12', drill_in: { row_size_window: { size: 'l' } } };
    // Reads the variable at each call, so the second save gets the parameters that the first one
    // has stored.
    vi.spyOn(DashboardService, 'getDashboardWidgets').mockImplementation(async () => [
      { id: 'r', widget_type: 'list-view-widget', params: stored },
    ]);
    const save = vi.spyOn(DashboardService, 'updateWidgetParams').mockImplementation(async (id, params) => {
      stored = params;
      return { id, widget_type: 'list-view-widget', params };
    });
    // The lock does not keep the change on this device here: in a widget, both calls below are
    // saved.
    store({}, { is_locked: true });
    const { updateSort, updateGroup } = runHook(useWriters, {
      context: { reportId: 'r', applicationId: 'a', mode },
    });
    // Both saves begin without waiting for each other. If the second started from parameters
    // loaded before the first was stored, it would drop sort_window.
    void updateSort([], byTitle);
    void updateGroup([], byTitle);
    await vi.waitFor(() => expect(save).toHaveBeenCalledTimes(2));
    const windows = {
      sort_window: expect.objectContaining({ sort: byTitle }),
      group_by_window: expect.objectContaining({ group: byTitle }),
    };
    const drillIn = { row_size_window: { size: 'l' } };
    // A drill-in report gets the new windows inside drill_in, beside the row size that the author
    // set. In the other mode they go to the top level and drill_in stays as it was. The goal,
    // unknown to this device, survives in both.
    expect(stored).toEqual({
      filter,
      goal: '12',
      ...(mode === 'drillIn' ? { drill_in: { ...drillIn, ...windows } } : { drill_in: drillIn, ...windows }),
    });
    // The store is updated only after the platform has answered, so the second call of the spy
    // does not mean that it is finished.
    await vi.waitFor(() =>
      expect(dashboardStore.getWidgetById('r')?.params).toMatchObject(
        mode === 'drillIn' ? { drill_in: windows } : windows,
      ),
    );
    expect(dashboardStore.getWidgetById('r')?.params.filter).not.toEqual(filter);
  },
);

test('an editor changes nothing before the response, nor after an error, and can save again', async () => {
  const { updateSort, send } = setUp();
  send.mockRejectedValueOnce(new Error('expected'));
  await expect(updateSort([], byTitle)).rejects.toThrow('expected');
  expect(getState()).toEqual({});

  const saved = updateSort([], byTitle);
  expect(getState()).toEqual({});
  // Another window changes while the save is under way. The response must add the sort rules to
  // the settings of that moment, not bring back those from the start of the save.
  store({ cardSizeWindow: { size: 'l' } });
  await saved;
  expect(getState()).toEqual({ cardSizeWindow: { size: 'l' }, sortWindow: { sort: byTitle } });
});

test('a rule whose field somebody has deleted is left out, and takes no place of another', async () => {
  const { updateGroup, send, load } = setUp();
  const stored = { group: [{ field: 'gone', direction: SortDirection.asc }], collapsed: {} };
  load.mockResolvedValue([{ ...defaultReport, id: 'r', state: { groupbyWindow: stored } }]);
  const byPart = { field: 'title.part', direction: SortDirection.asc };
  const byOther = { ...byPart, field: 'title.other' };
  // Of these four rules, the one on "deleted" is dropped and the other three keep their order. The
  // parts of "title" stay because the field before the dot exists.
  const edited = [...byTitle, { field: 'deleted', direction: SortDirection.desc }, byPart, byOther];
  await updateGroup([], edited);
  const group = [...byTitle, byPart, byOther];
  expect(send.mock.calls).toEqual([[{ state: { groupbyWindow: { group, collapsed: {} } } }, 'r']]);
});

test('a condition that the member has not touched keeps the value of a colleague', async () => {
  const { handleOnSubmit, send, load } = setUp();
  const is = (value: string) => ({ field: 'title', comparison: Comparisons.is, value });
  const filterOf = (...conditions: FilterItemModel[]) => ({ operator: Operator.And, conditions });
  // Other clients store the type of the field, too.
  const storedAs = (value: string) => ({ ...is(value), field_type: FieldType.recordtitlefield });
  const state = { filterWindow: { opened: false, new_filters: filterOf(storedAs('theirs')) } };
  load.mockResolvedValue([{ ...defaultReport, id: 'r', state }]);
  // The first argument is the filter before the edit, the second the one after it. "old" is in
  // both, apart from the stored field type, so it counts as untouched: the platform's "theirs"
  // stays in its place and "mine" is added behind it.
  await handleOnSubmit(filterOf(storedAs('old')), filterOf(is('old'), is('mine')));
  const new_filters = filterOf(storedAs('theirs'), is('mine'));
  expect(send.mock.calls).toEqual([[{ state: { filterWindow: { opened: false, new_filters } } }, 'r']]);
});
