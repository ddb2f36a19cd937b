/*
 * Takes one store through load, delete, stale reload, push and restore, and compares the ids it
 * holds along the way.
 */
import { expect, test } from 'vitest';
import { NotificationStore } from './NotificationStore';

test('what the member deletes does not come back with an older response or push, unless that is refused', () => {
  const store = new NotificationStore();
  const loaded = [{ id: 'a' }, { id: 'b' }];
  const ids = () => store.notifications.map(({ id }) => id);
  store.setNotifications(loaded);
  const removed = store.removeNotifications(['a']);
  store.setNotifications(loaded);
  store.addNotification({ id: 'a' });
  expect(ids()).toEqual(['b']);
  // This alone would give b, a, since restored items are appended; the reload that follows brings
  // back the loaded order.
  store.restoreNotifications(removed);
  store.setNotifications(loaded);
  expect(ids()).toEqual(['a', 'b']);
});
