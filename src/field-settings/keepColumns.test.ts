/*
 * Checks when `keepColumns` asks for columns to be added again. `show` changes the report in the
 * store, as the member would, while `push` sends a message through the websocket handler, so the
 * order of the two decides each case.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { addHandlers } from '@/live/addHandlers';
import { wsMessageHandler } from '@/live/wsMessageHandler';
import { defaultReport } from '@/model/reports/ReportModel';
import { stores } from '@/stores/stores';
import { keepColumns } from './keepColumns';

addHandlers();

const show = (...visibleFields: string[]) =>
  stores.reportStore.setCurrentReport({
    ...defaultReport,
    id: 'r',
    state: { fieldsWindow: { visibleFields } },
  });

/**
 * The id has to be that of the watched report, since `keepColumns` skips updates of others.
 */
function push(...visibleFields: string[]) {
  const update = { id: 'r', state: { fieldsWindow: { visibleFields } } };
  const payload = { action: 'entity_changed', action_data: { type: 'report', update } };
  wsMessageHandler.onMessage({ data: JSON.stringify({ stream: 'entity-updates', payload }) });
}

beforeEach(() => show('title', 'mine'));

test('a new column that a colleague has replaced is added again, but only once', () => {
  const addAgain = vi.fn();
  keepColumns('r', ['mine'], addAgain);
  push('title', 'mine', 'theirs');
  expect(addAgain).not.toHaveBeenCalled();
  // The first push without `mine` calls `addAgain` and removes the handler, so the repeated one
  // has no effect.
  push('title', 'theirs');
  push('title', 'theirs');
  expect(addAgain).toHaveBeenCalledOnce();
});

test('a new column that the member has hidden stays hidden', () => {
  const addAgain = vi.fn();
  keepColumns('r', ['mine'], addAgain);
  // Hiding comes before the push, so `mine` is no longer on screen when the push arrives and its
  // absence is no loss.
  show('title');
  push('title');
  expect(addAgain).not.toHaveBeenCalled();
});
