import { expect, test } from 'vitest';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { referencesToLoad } from './loadNotifications';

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
