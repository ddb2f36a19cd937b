/*
 * Describes how a stored or received notification is read when some of its values have an
 * unexpected form. The schema goes to createRepairs together with the scope for notifications.
 */
import * as v from 'valibot';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import {
  createRepairs,
  Id,
  ifValid,
  MaybeText,
  Name,
  NumberInText,
  TextOrNumber,
  validItems,
} from './repairs';

/**
 * An invalid entry costs only itself, and the other texts of the list remain.
 */
const texts = ifValid(validItems(v.string()));
const number = ifValid(NumberInText);

/**
 * ifValid is repeated at each level, so that a bad value inside target or parameters is dropped
 * alone and does not take the whole object with it.
 */
export const notificationRepairs = createRepairs<NotificationModel>(
  v.looseObject({
    id: Id,
    action: ifValid(Name),
    actor_id: MaybeText,
    datetime: MaybeText,
    read: ifValid(v.boolean()),
    target: ifValid(
      v.looseObject({
        target_type: ifValid(Name),
        target_id: MaybeText,
        target_extra: ifValid(
          v.looseObject({ application_id: MaybeText, record_id: MaybeText, comment_id: MaybeText }),
        ),
      }),
    ),
    parameters: ifValid(
      v.looseObject({
        type: ifValid(Name),
        access: ifValid(Name),
        team_ids: texts,
        field_index: number,
        field_name: ifValid(TextOrNumber),
        due_date: MaybeText,
        solution_name: ifValid(TextOrNumber),
        fields: texts,
        message: MaybeText,
        limit: number,
        send_from: texts,
        import_source: MaybeText,
        preview: MaybeText,
      }),
    ),
  }),
  DataValidationScope.Notification,
);
