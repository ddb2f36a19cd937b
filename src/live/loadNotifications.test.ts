import { expect, test, vi } from 'vitest';
import { BulkService } from '@/api/BulkService';
import { NotificationService } from '@/api/NotificationService';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { stores } from '@/stores/stores';
import { loadNotifications, referencesToLoad } from './loadNotifications';

const about = (target: NotificationModel['target']): NotificationModel => ({ id: 'n', target });

test('requests each record once, with records before commented ones, and none without an application', () => {
  const notifications = [
    about({
      target_type: 'comment',
      target_id: 'c1',
      target_extra: { record_id: 'r2', application_id: 'a' },
    }),
    about({ target_type: 'record', target_id: 'r1', target_extra: { application_id: 'a' } }),
    about({ target_type: 'record', target_id: 'r2', target_extra: { application_id: 'b' } }),
    about({ target_type: 'record', target_id: 'r3', target_extra: null }),
    about({ target_type: 'solution', target_id: 's1' }),
    about(null),
  ];
  expect(referencesToLoad(notifications)).toEqual([
    { record: 'r1', application_id: 'a' },
    { record: 'r2', application_id: 'b' },
  ]);
});

test('asks only for the records of notifications that are listed, and omits those whose record is gone', async () => {
  const about = (id: string, datetime: string): NotificationModel => ({
    id,
    datetime,
    target: { target_type: 'record', target_id: `record of ${id}`, target_extra: { application_id: 'a' } },
  });
  const now = new Date().toISOString();
  const notifications = [about('old', '2019-05-01T08:00:00Z'), about('new', now), about('gone', now)];
  vi.spyOn(NotificationService, 'get').mockResolvedValue(notifications);
  const load = vi
    .spyOn(BulkService, 'fetchLinkedRecordsWithParams')
    .mockResolvedValue([{ id: 'record of new', application_id: 'a' }]);
  await loadNotifications();
  expect(load.mock.calls[0]![0].map((reference) => reference?.record)).toEqual([
    'record of new',
    'record of gone',
  ]);
  expect(stores.notificationStore.notifications.map(({ id }) => id)).toEqual(['old', 'new']);
});
