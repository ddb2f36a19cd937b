import * as v from 'valibot';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { Params } from './applicationRepairs';
import {
  createRepairs,
  Id,
  ifValid,
  MaybeText,
  Name,
  orElse,
  Text,
  TextOrNumber,
  validItems,
} from './repairs';

/** The history of a record. The changed values are not checked: each field type copes with any. */
export const historyRepairs = createRepairs<ActivityHistoryItemModel>(
  v.looseObject({
    id: Id,
    action: orElse(Name, ''),
    actor_id: Text,
    datetime: Text,
    parameters: orElse(
      v.looseObject({
        field_from: ifValid(
          v.looseObject({
            label: ifValid(TextOrNumber),
            slug: MaybeText,
            field_type: ifValid(Name),
            params: ifValid(Params),
          }),
        ),
        preview: MaybeText,
        type: ifValid(Name),
        form_data: ifValid(v.looseObject({ formLabel: MaybeText })),
        send_from: ifValid(validItems(v.string())),
        subject: MaybeText,
      }),
      {},
    ),
    automation_data: ifValid(v.looseObject({ label: MaybeText })),
  }),
  DataValidationScope.ActivityHistory,
);
