import { autorun } from 'mobx';
import { reportRepairs } from '@/api/reportRepairs';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '@/live/WebSocketMessage';
import { wsMessageHandler } from '@/live/wsMessageHandler';
import { getStores } from '@/stores/getStores';
import { hasAllOf } from '@/utils/lists';

/** How long a save by somebody else may take that started before the columns were added, in milliseconds. */
const LONGEST_SAVE = 10_000;

/**
 * When two members add columns at the same moment, the second one's list replaces that of the first. So this calls
 * `addAgain` when a push takes the new columns away, at most once.
 */
export function keepColumns(reportId: string, slugs: readonly string[], addAgain: () => void): void {
  let areShown = false;
  const stopWatching = autorun(() => {
    const { fieldsWindow } = getStores().reportStore.getCurrentReport(reportId).state;
    areShown = hasAllOf(fieldsWindow?.visibleFields ?? [], slugs);
  });
  const removeHandler = wsMessageHandler.addHandler([
    (message) => {
      const update = reportRepairs.changes(getActionData(message).update);
      const columns = update?.id === reportId ? update.state?.fieldsWindow?.visibleFields : undefined;
      // Still as before the push: a column that the member has hidden since stays hidden.
      if (!columns || !areShown || hasAllOf(columns, slugs)) return;
      stop();
      addAgain();
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.report,
    `columns ${slugs.join()}`,
  ]);
  const timer = setTimeout(stop, LONGEST_SAVE);

  function stop() {
    clearTimeout(timer);
    stopWatching();
    removeHandler();
  }
}
