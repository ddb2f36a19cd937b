/*
 * Exercises the MobX stores through their own methods, on the same root store that the application
 * uses, so state is shared between tests and cleared before each. Small builders fill in the
 * default models, and a test names only what matters to it. Where observers matter, an autorun
 * records what a component would see. One test goes over the stores generically: it fills whatever
 * can hold data and checks that nothing of it outlives the workspace.
 */
import { autorun, isObservableMap as isMap, isObservableSet as isSet, runInAction } from 'mobx';
import { beforeEach, describe, expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { FolderModel, ReportTreeItem } from '@/model/reports/FolderModel';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';
import { sortByLastAccess } from '@/model/solutions/sortByLastAccess';
import { StarredModel } from '@/model/solutions/StarredModel';
import { forgetWorkspace } from './forgetWorkspace';
import { getStores } from './getStores';
import { stores } from './stores';
import { withBusy } from './withBusy';

const makeField = (slug: string, params: FieldModel['params'] = {}): FieldModel => ({
  slug,
  label: slug,
  field_type: FieldType.textfield,
  params,
});

/**
 * They share one solution by default, which the test of deletion needs to find a next application.
 */
const makeApplication = (id: string, changes: Partial<ApplicationModel> = {}): ApplicationModel => ({
  ...defaultApplication,
  id,
  solution: 's',
  ...changes,
});

const makeReport = (id: string, changes: Partial<ReportModel> = {}): ReportModel => ({
  ...defaultReport,
  id,
  ...changes,
});

const makeSolution = (id: string, changes: Partial<SolutionModel> = {}): SolutionModel => ({
  ...defaultSolution,
  id,
  ...changes,
});

// Without this, applications of one test would be counted in another, such as where exactly one is
// expected.
beforeEach(forgetWorkspace);

test('the root store is frozen', () => {
  expect(getStores()).toBe(stores);
  // Freezing is shallow: a store cannot be swapped for another, but its own state can still
  // change.
  expect(Object.isFrozen(stores)).toBe(true);
});

test('the busy indicator shows until the last operation has ended, failed ones included', async () => {
  const { appStore } = stores;
  let finish = () => {};
  // The promise hands its resolve function to `finish`, so the test decides when the slow
  // operation ends.
  const slow = withBusy(() => new Promise<string>((resolve) => (finish = () => resolve('done'))));
  const failed = await withBusy(() => Promise.reject(new Error('expected')));
  // A failure resolves to undefined instead of rejecting. The indicator stays on, because the slow
  // operation is still running.
  expect([failed, appStore.isLoading]).toEqual([undefined, true]);
  finish();
  expect([await slow, appStore.isLoading]).toEqual(['done', false]);
});

describe('applications', () => {
  const store = stores.applicationListStore;

  test('the columns of a report are the fields that it lists and the application has', () => {
    const structure = [makeField('title'), makeField('secret', { hidden: true }), makeField('deleted_date')];
    store.upsertApplication(makeApplication('a', { structure }));
    const state = { fieldsWindow: { visibleFields: ['secret', 'status', 'title', 'title.part'] } };
    stores.reportStore.setCurrentReport(makeReport('r', { state }));

    const slugs = (fields: FieldModel[]) => fields.map(({ slug }) => slug);
    // The order is that of the report, not of the structure. The application has no `status` or
    // `title.part`, so both drop out.
    expect(slugs(store.gridStructure('a', 'r'))).toEqual(['secret', 'title']);
    // The hidden field is a column of the grid but not a visible item.
    expect(slugs(store.visibleItems('a', 'r'))).toEqual(['title']);
    // No report is involved here: the order is that of the structure, hidden fields are included
    // and `deleted_date` is left out.
    expect(slugs(store.sortFilterAvailableFields('a'))).toEqual(['title', 'secret']);
    expect(store.gridStructure('gone', 'r')).toEqual([]);
  });

  test('observers are notified of changes to structure and layout', () => {
    const rows = [
      ['x', ''],
      ['y', 'x'],
    ];
    const layout = { ...defaultApplication.structure_layout, fifty_fifty: { rows, sections: [] } };
    store.upsertApplication(makeApplication('a', { structure: [makeField('x')], structure_layout: layout }));
    const seen: string[] = [];
    // Runs once immediately and again after each change that it can see. A row is joined with
    // commas and rows with spaces, so the two rows above read `x, y,x` after the slugs of the
    // structure.
    const stop = autorun(() => {
      const { structure, structure_layout: current } = store.getCurrentApplication('a');
      seen.push(`${structure.map(({ slug }) => slug).join()} ${current.fifty_fifty.rows.join(' ')}`);
    });
    // Inserts at the index and replaces nothing: the structure goes from `x` to `n,x`.
    store.updateStructureByIndex(0, makeField('n'), 'a');
    store.updateStructureLayoutByIndex(1, ['n', ''], 'a');
    // Changes only the layout: a row with `m` is added after each row that contains `x`, here the
    // first and the last, and the structure stays `n,x`.
    store.addToStructureAfterSlug('m', 'x', 'a');
    // An unknown application is neither created nor reported to observers, hence four entries and
    // a size of 1.
    store.updateStructureByIndex(0, makeField('n'), 'gone');
    // The store outlives the test, so the autorun would otherwise keep reacting to later ones.
    stop();
    expect(seen).toEqual(['x x, y,x', 'n,x x, y,x', 'n,x x, n, y,x', 'n,x x, m, n, y,x m,']);
    expect(store.applications.size).toBe(1);
  });

  test('the system application "Teams" wins over a member’s application with that name', () => {
    store.upsertApplication(makeApplication('mine', { name: 'Teams' }));
    // As long as there is no system application, the member's is found by its name.
    expect(store.getTeamApplication?.id).toBe('mine');
    store.setSystemApplications([makeApplication('system', { name: 'Teams' })]);
    expect(store.getTeamApplication?.id).toBe('system');
  });

  test('deleting the current application gives the next of its solution', () => {
    ['a', 'b', 'c'].forEach((id) => store.upsertApplication(makeApplication(id)));
    // Undefined when the two ids differ. With equal ids the answer is the application that
    // follows, or the default one when none does.
    expect(store.deleteApplication('b', 'a')).toBeUndefined();
    expect(store.deleteApplication('b', 'b')?.id).toBe('c');
    expect(store.deleteApplication('c', 'c')).toBe(defaultApplication);
  });
});

describe('solutions', () => {
  const store = stores.solutionListStore;

  test('a changed key is updated in every list of solutions', () => {
    store.setSolutions([makeSolution('s')]);
    const shown: string[] = [];
    // The first entry is recorded before any change. An unknown id adds no entry, and reading one
    // gives the colour of the default solution.
    const stop = autorun(() => shown.push(store.currentSolution('s').logo_color));
    store.updateSolution('s', 'logo_color', '#0C41F3');
    store.updateSolution('gone', 'logo_color', '#0C41F3');
    stop();
    expect(shown).toEqual(['#3A86FF', '#0C41F3']);
    expect(store.currentSolution('gone').logo_color).toBe('#3A86FF');
  });

  test('recent solutions: never opened ones, then the newest', () => {
    const solutions = [
      makeSolution('nine', { last_access: '2024-01-01T09:00:00Z' }),
      makeSolution('ten', { last_access: '2024-01-01T10:00:00Z' }),
      makeSolution('never'),
      makeSolution('trashed', { delete_date: { date: '2024-01-01' } }),
    ];
    // An id without a solution and a solution in the trash are both dropped. Ten o'clock comes
    // before nine, as the newest is first.
    expect(sortByLastAccess(solutions, ['nine', 'gone', 'ten', 'trashed', 'never'])).toEqual([
      'never',
      'ten',
      'nine',
    ]);
  });

  test('recent solutions may be known before the solutions are loaded', () => {
    store.setSolutions([]);
    // The id has to be kept although no solution matches it yet.
    store.setRecentSolutions(['s']);
    store.setSolutions([makeSolution('s')]);
    expect(store.recentSolutions).toEqual(['s']);
  });

  test('favourites change only in groups that exist', () => {
    const entry = (id: string) => ({ object_id: id, pinned_on: null });
    store.setFavoritesResponse([
      { id: '1', model: StarredModel.solution, favorites: [entry('a')] },
      { id: '2', model: StarredModel.record },
      { id: '3', model: StarredModel.solution, favorites: [entry('b')] },
    ]);
    // Two groups have the same model, and the favourites of both are gathered.
    expect(store.favoritesSolutions).toEqual(['a', 'b']);

    // There is no group for reports, and none is made.
    store.updateFavoritesSolutionsResponse([entry('r')], StarredModel.report);
    expect(store.favoritesReportResponse.favorites).toEqual([]);
    // The group for records exists but has no list, and this call leaves it so.
    // `updateFavoritesResponseById` below does start one.
    store.addOrRemoveFavoriteFromSolutionResponse(entry('r'), StarredModel.record, true);
    expect(store.favoritesSolutionResponse[1]?.favorites).toBeUndefined();
    store.updateFavoritesResponseById('r', StarredModel.record, true);
    store.updateFavoritesResponseById('q', StarredModel.record, true);
    store.removeFavoriteRecordsByIds(['r']);
    expect(store.favoritesSolutionResponse[1]?.favorites).toEqual([entry('q')]);

    // The solution is a favourite already. Adding it again must not leave a second entry behind
    // after one removal.
    store.updateFavoritesSolutions('a', true);
    store.updateFavoritesSolutions('a', false);
    expect(store.favoritesSolutions).toEqual(['b']);
  });
});

describe('reports', () => {
  const { reportStore, reportListStore, folderStore, memberStore, solutionListStore } = stores;

  test('changing a report changes neither the default report nor the caller’s object', () => {
    // Writing to a frozen object throws in a module. The freeze does not reach nested objects,
    // which the spread shares with the default report, so the last line of the test checks those.
    const report = Object.freeze(makeReport('r'));
    reportStore.setCurrentReport(report);
    reportStore.updateVisibleFieldsByIndex('r', 0, 'new');
    // An index past the end puts the field last, without leaving gaps.
    reportStore.updateVisibleFieldsByIndex('r', 5, 'last');
    reportStore.updateDisplayElementState('r', 'roadmap', 'water', 0);
    reportStore.updateMapType('gone', 'retro');
    const { state, map_state: map } = reportStore.getCurrentReport('r');
    expect(state.fieldsWindow?.visibleFields).toEqual(['new', 'title', 'last']);
    expect(map?.settings?.displayElements.roadmap.water).toBe(0);
    // The very same default object is returned for an unknown id, so a change to it would show up
    // in each report that is missing.
    expect(reportStore.getCurrentReport('gone')).toBe(defaultReport);
    expect(defaultReport.map_state?.settings?.displayElements.roadmap.water).toBe(2);
  });

  test('removing a report renumbers the others and opens the next one', () => {
    reportListStore.setReports(['a', 'b', 'c'].map((id, order) => makeReport(id, { order })));
    reportStore.setCurrentReport(makeReport('b', { order: 1 }));
    reportStore.removeReport('b');
    // Closing the gap moves `c` from 2 to 1.
    expect(reportListStore.reports.map(({ id, order }) => `${id}${order}`)).toEqual(['a0', 'c1']);
    expect(reportStore.getCurrentReport('c').order).toBe(1);
    // Both answer -1 for a report that is not in the list.
    expect([reportListStore.removeReport('b'), reportListStore.partialUpdateReport('b', {})]).toEqual([
      -1, -1,
    ]);
  });

  test('the trees of the switcher', () => {
    const folder: FolderModel = { id: 'f', label: 'Folder', order: 1, type: 'public' };
    memberStore.setCurrentMemberId('me');
    folderStore.setFolders([folder]);
    folderStore.setPrivateFolder({ ...folder, id: 'private', type: 'private' });
    folderStore.setFavoriteFolder({ ...folder, id: 'favorite', type: 'favorite' });
    solutionListStore.setFavoritesResponse([
      { id: '1', model: StarredModel.report, favorites: [{ object_id: 'last', pinned_on: null, order: 7 }] },
    ]);
    // The cases are a parent folder that does not exist, two reports listed against their order in
    // one folder, and private reports of the member, of somebody else and of nobody.
    reportListStore.setReports([
      makeReport('last', { order: 2, parent_folder: 'gone' }),
      makeReport('second', { order: 2, parent_folder: 'f' }),
      makeReport('first', { order: 1, parent_folder: 'f' }),
      makeReport('mine', { is_private: true, private_member: 'me' }),
      makeReport('theirs', { is_private: true, private_member: 'them' }),
      makeReport('nobodys', { is_private: true }),
    ]);
    // Writes a tree as text, with the content of a folder in parentheses after its id.
    const draw = (items: ReportTreeItem[]): string =>
      items
        .map((item) =>
          'reports' in item ? `${item.id}(${draw(item.reports as ReportTreeItem[])})` : item.id,
        )
        .join(' ');
    // A report whose folder is unknown moves to the top level instead of disappearing. Folders and
    // reports are sorted together there: order 1 before order 2.
    expect(draw(reportListStore.publicReportsTree)).toBe('f(first second) last');
    expect(draw(reportListStore.privateReportsTree)).toBe('private(mine)');
    // The order comes from the favourite entry, 7, and not from the report itself, 2.
    expect(reportListStore.favoriteReportsTree[0]?.reports).toMatchObject([{ id: 'last', order: 7 }]);
  });
});

/** What the cleared stores keep: it belongs to the device or the signed-in user, or says only how a sheet looks. */
const keptStates = new Set([
  'accountStore.accountId',
  'accountStore.accountList',
  'dashboardStore.widgetsRegistry',
  'fieldStore.currentFieldAction',
  'fieldStore.currentModal',
  'fieldStore.fieldEditModal',
  'fieldStore.linkDisplayFormat',
  'fieldStore.selectedColor',
  'memberSelectionStore.userFieldEntriesAllowed',
  'memberStore.currentUserProfileInformation',
  'memberStore.user',
  'myWorkSettingsStore.myWorkAssignment',
  'notificationStore.FCMToken',
  'reportStore.currentModal',
  // Emptied by the screen of the solution.
  'solutionStore.mainSolutionId',
  'solutionTemplateStore.templateCategories',
  'solutionTemplateStore.templateGroups',
  'solutionTemplateStore.templates',
]);

test('no data of a workspace is left for the next one', () => {
  const left = 'left behind';
  // The fields are taken from the stores themselves, so a newly added one is covered without a
  // change here. It must then be cleared or be listed in `keptStates`.
  const states = Object.entries(stores)
    .filter(([, store]) => 'forgetWorkspace' in store)
    .flatMap(([name, store]) =>
      Object.keys(store).map((key) => ({
        name: `${name}.${key}`,
        store: store as object as Record<string, unknown>,
        key,
      })),
    );
  // Reads the stores anew at each call, because clearing may put a new object in place of the
  // filled one.
  const findHolders = () => states.flatMap(({ name, store, key }) => (holds(store[key], left) ? [name] : []));

  // Kept states are skipped before `fill` is called, so they never receive the text.
  const filled = states.filter(({ name, store, key }) => !keptStates.has(name) && fill(store, key, left));
  // Proves that the text arrived and can be found wherever it was put. Otherwise the empty result
  // at the end would mean nothing.
  expect(findHolders()).toEqual(filled.map(({ name }) => name));
  const reads = new AbortController();
  // Reads that are still under way have to be aborted too, or their answers could arrive in the
  // next workspace.
  stores.appStore.setAbortController(reads);
  forgetWorkspace();
  expect(reads.signal.aborted).toBe(true);
  expect(findHolders()).toEqual([]);
});

/** Puts the text where a store can hold data. Returns false for anything else, such as methods and switches. */
function fill(store: Record<string, unknown>, key: string, text: string): boolean {
  const value = store[key];
  // The content of a WeakSet cannot be listed, so the text could not be found in it again.
  if (value instanceof WeakSet || ['boolean', 'function', 'number'].includes(typeof value)) return false;
  runInAction(() => {
    // MobX's observable maps and sets are not instances of Map and Set, so both kinds are checked.
    if (isMap(value) || value instanceof Map) value.set(text, text);
    else if (isSet(value) || value instanceof Set) value.add(text);
    else if (Array.isArray(value)) store[key] = [text];
    else store[key] = typeof value === 'object' && value ? { [text]: text } : text;
  });
  return true;
}

/** Whether the text occurs anywhere in the value, as a key or a value. */
function holds(value: unknown, text: string, seen = new Set<unknown>()): boolean {
  if (value === text) return true;
  // An object that was visited before is skipped, which ends the search when objects refer to each
  // other in a circle.
  if (typeof value !== 'object' || value === null || seen.has(value)) return false;
  seen.add(value);
  const isCollection = isMap(value) || isSet(value) || value instanceof Map || value instanceof Set;
  // `Object.entries` would show nothing of what a map or set contains.
  const members = isCollection ? [...value.entries()] : Object.entries(value);
  // Flattening by one level puts keys and values in one list, so the text is found as either. A
  // value that is itself an array is searched by the recursion.
  return members.flat().some((member) => holds(member, text, seen));
}

test('record screens never share what they edit', () => {
  const { recordStore } = stores;
  // Both screens start from the same initial object, so a store that wrote into its nested parts
  // would change both.
  recordStore.setRecordModals('one', initialRecordModalData);
  recordStore.setRecordModals('two', { ...initialRecordModalData, currentApplication: makeApplication('a') });
  recordStore.setRecordEditModalData('one', 'editTextArea', makeField('notes'), 'r');
  recordStore.setRecordLoading('gone', true);
  // Only the form whose application has this id takes the new name.
  recordStore.partialUpdateRecordModalCurrentApplication({ id: 'a', name: 'New' });

  expect(recordStore.recordModals.get('one')?.editModal).toMatchObject({
    modalType: 'editTextArea',
    recordId: 'r',
  });
  expect(recordStore.recordModals.get('two')?.editModal.modalType).toBe('');
  expect(recordStore.recordModals.get('two')?.currentApplication.name).toBe('New');
  expect(recordStore.recordModals.get('one')?.currentApplication.name).toBe('');
  // Setting the loading state of an unknown screen has not created an entry for it.
  expect(recordStore.recordModals.size).toBe(2);
});
