/*
 * Checks which starred items are listed, in which order and with which icons, against a fresh
 * store for each test. The fixtures combine shown, hidden and deleted solutions with items that
 * belong to them, so each filter rule has a case.
 */
import { beforeEach, expect, test } from 'vitest';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { SolutionListStore } from '@/stores/SolutionListStore';
import { getStarredItems } from './starredItems';

/**
 * The changes are spread last, so they can override `hidden: false` and the other defaults.
 */
const solution = (id: string, changes: Partial<SolutionModel> = {}): SolutionModel => ({
  ...defaultSolution,
  id,
  name: `Solution ${id}`,
  hidden: false,
  ...changes,
});
const star = (id: string, pinned_on: string | null = null) => ({ object_id: id, pinned_on });

let store: SolutionListStore;
const labels = () => getStarredItems(store, '#000000').map((item) => item.label);

beforeEach(() => {
  store = new SolutionListStore();
  store.setSolutions([
    solution('shown'),
    solution('hidden', { hidden: true }),
    solution('deleted', { delete_date: '2024-01-01' }),
  ]);
  // "not loaded" has a star but no entity below, so it must drop out of the list.
  store.setFavoritesResponse([
    {
      id: '1',
      model: StarredModel.record,
      favorites: [star('task', '2024-01-01'), star('old task'), star('not loaded')],
    },
    { id: '2', model: StarredModel.report, favorites: [star('board'), star('old board')] },
    { id: '3', model: StarredModel.solution, favorites: [star('shown'), star('hidden'), star('deleted')] },
  ]);
  // "Board" belongs to the hidden solution and is still expected: hiding a solution removes its
  // own entry, not its reports.
  store.setEntities([
    { id: 'task', label: 'Task', solution: 'shown' },
    { id: 'old task', label: 'Old task', solution: 'deleted' },
    { id: 'board', label: 'Board', solution: 'hidden', mode: 'kanban' },
    { id: 'old board', label: 'Old board', solution: 'deleted' },
  ]);
});

test('lists solutions, then reports, then records, without deleted ones', () => {
  // A starred record stays in the list when its solution is deleted, a report does not.
  expect(labels()).toEqual(['Solution shown', 'Board', 'Task', 'Old task']);
});

test('a solution that is shown again is back in the list', () => {
  // Only the solution changes; its star was in the store all along.
  store.updateSolutionPartially('hidden', { hidden: false });
  expect(labels()).toContain('Solution hidden');
});

test('each kind has its own icon', () => {
  // The hidden and the deleted solution are left out, so the second item is already the board and
  // the third the task.
  const [first, board, task] = getStarredItems(store, '#000000');
  // No logo is set in the fixture, so `fan` comes from `defaultSolution`.
  expect(first).toMatchObject({ iconName: 'fan', iconUri: '', isReport: false, isPinned: false });
  expect(board).toMatchObject({ iconName: '', iconUri: 'kanban', isReport: true });
  expect(task).toMatchObject({ isRecord: true, isPinned: true });
});
