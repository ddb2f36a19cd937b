import * as v from 'valibot';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { KnownType, Params } from './applicationRepairs';
import { createRepairs, Id, ifValid, MaybeText, orElse, Text, validItems } from './repairs';

/** The history of a record. The changed values are not checked: each field type copes with any. */
export const historyRepairs = createRepairs<ActivityHistoryItemModel>(
  v.looseObject({
    id: Id,
    action: Text,
    actor_id: Text,
    datetime: Text,
    parameters: orElse(
      v.looseObject({
        field_from: ifValid(
          v.looseObject({
            label: MaybeText,
            slug: MaybeText,
            field_type: ifValid(KnownType),
            params: ifValid(Params),
          }),
        ),
        preview: MaybeText,
        type: MaybeText,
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
