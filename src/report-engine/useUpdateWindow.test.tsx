/*
 * Checks how the hooks that save report settings change the report in the store and what they send
 * to ReportService. A single static render collects their functions, which the tests then call
 * directly. Replacing the stored report in the middle of a test stands for a change that someone
 * else has made meanwhile.
 */
import { createContext } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ReportService } from '@/api/ReportService';
import { defaultReport, type ReportModel, type ReportState } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { defaultContext, SolutionIdContext } from '@/stores/SolutionIdContext';
import { stores } from '@/stores/stores';
import { useSaveWindows } from './useSaveWindows';
import { useUpdateGroup } from './useUpdateGroup';
import { useUpdateSort } from './useUpdateSort';

// The real library loads only in a bundle.
vi.mock('@react-navigation/native', () => ({
  NavigationContext: createContext(undefined),
  NavigationRouteContext: createContext(undefined),
  createNavigationContainerRef: () => ({}),
}));

const byTitle = [{ field: 'title', direction: SortDirection.asc }];
const { reportStore } = stores;
const getState = () => reportStore.getCurrentReport('r').state;
/**
 * Replaces the whole current report, so windows that are not passed are gone afterwards.
 */
const store = (state: ReportState, changes: Partial<ReportModel> = {}) =>
  reportStore.setCurrentReport({ ...defaultReport, id: 'r', ...changes, state });

function useWriters() {
  return { ...useUpdateSort(), ...useUpdateGroup(), saveWindows: useSaveWindows() };
}

/**
 * Hooks run only inside a component, so a probe calls them and keeps the result. The context names
 * report r, the same one that store fills. Requests succeed unless a test makes one fail.
 */
function setUp() {
  const rendered: ReturnType<typeof useWriters>[] = [];
  const Probe = () => {
    rendered.push(useWriters());
    return null;
  };
  renderToStaticMarkup(
    <SolutionIdContext value={{ ...defaultContext, reportId: 'r' }}>
      <Probe />
    </SolutionIdContext>,
  );
  return { ...rendered[0]!, send: vi.spyOn(ReportService, 'updateReport').mockResolvedValue() };
}

beforeEach(() => store({}));
afterEach(() => vi.restoreAllMocks());

test('a change keeps what others have changed since the editor opened, and sends only its own window', () => {
  const { updateGroup, send } = setUp();
  const collapsed = { status: ['done'] };
  store({ groupbyWindow: { group: [], collapsed }, fieldsWindow: { visibleFields: ['new'] } });
  updateGroup(byTitle);
  const groupbyWindow = { group: byTitle, collapsed };
  expect(getState()).toEqual({ groupbyWindow, fieldsWindow: { visibleFields: ['new'] } });
  // The window is sent whole, with the collapsed groups, but the fields window is left out, so the
  // request cannot undo a change to it.
  expect(send.mock.calls).toEqual([[{ state: { groupbyWindow } }, 'r']]);
});

test('sort rules replace a manual order, clearing them does not', () => {
  const { updateSort } = setUp();
  updateSort(byTitle);
  expect(getState()).toEqual({ sortWindow: { sort: byTitle } });

  // Clearing the rules leaves the manual order on. Setting rules only switches customSortEnabled
  // off: the ids stay stored.
  const byHand = { customSortApplied: true, customSortEnabled: true, customSortIds: ['b', 'a'] };
  store({ sortWindow: { sort: byTitle, ...byHand } });
  updateSort([]);
  expect(getState().sortWindow).toEqual({ sort: [], ...byHand });
  updateSort(byTitle);
  expect(getState().sortWindow).toEqual({ sort: byTitle, ...byHand, customSortEnabled: false });
});

test('a locked report changes on this device only', () => {
  const { updateSort, send } = setUp();
  store({}, { is_locked: true });
  updateSort(byTitle);
  expect(getState().sortWindow?.sort).toEqual(byTitle);
  expect(send).not.toHaveBeenCalled();
});

test('saved first: the views do not change before the response, nor after an error', async () => {
  const { saveWindows, send } = setUp();
  // Fails one request only; the next save gets the successful answer from setUp again.
  send.mockRejectedValueOnce(new Error('expected'));
  await expect(saveWindows({ coverWindow: 'photo' })).rejects.toThrow('expected');
  expect(getState()).toEqual({});

  const saved = saveWindows({ coverWindow: 'photo' });
  expect(getState()).toEqual({});
  // Arrives while the request is open. The saved cover must be added to the state as it is at the
  // response, or this card size would be lost.
  store({ cardSizeWindow: { size: 'l' } });
  await saved;
  expect(getState()).toEqual({ cardSizeWindow: { size: 'l' }, coverWindow: 'photo' });
});
