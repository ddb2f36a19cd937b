import { expect, test, vi } from 'vitest';
import { subscribers } from './subscribers';
import { webSocketClient } from './webSocketClient';

test('a channel stays open until nobody needs it any more', () => {
  const send = vi.spyOn(webSocketClient, 'send').mockImplementation(() => {});
  const removed = () =>
    send.mock.calls.flatMap(([message]) => JSON.parse(JSON.stringify(message)).payload.action_data.remove);
  const leaveTable = subscribers.solutionSubscribers.recordMigration('s1', 'a1');
  const leaveWidget = subscribers.applicationSubscribers.recordsUpdate('a1');
  const leaveOther = subscribers.applicationSubscribers.recordsUpdate('a2');
  leaveWidget();
  leaveOther();
  expect(removed()).toEqual(['application-a2-record', 'application-a2']);
  leaveTable();
  expect(removed()).toContain('application-a1-record');
});
