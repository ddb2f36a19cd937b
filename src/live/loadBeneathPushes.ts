import { runInAction } from 'mobx';
import type { WebsocketType } from './WebSocketMessage';
import { wsMessageHandler } from './wsMessageHandler';

/**
 * Loads or saves data and stores the response. That may be older than changes that are pushed in the meantime, so those
 * are applied again to what it has replaced.
 *
 * @param types the entities whose changes affect the data
 * @param isWanted tells whether the response may still be stored
 */
export async function loadBeneathPushes<Answer>(
  types: readonly WebsocketType[],
  load: () => Promise<Answer>,
  store: (answer: Answer) => void,
  isWanted: () => boolean = () => true,
): Promise<Answer> {
  const pushes = wsMessageHandler.record(types);
  try {
    const answer = await load();
    runInAction(() => {
      if (!isWanted()) return;
      store(answer);
      pushes.replay();
    });
    return answer;
  } finally {
    pushes.stop();
  }
}
