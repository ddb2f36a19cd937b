import * as v from 'valibot';
import type { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createValidations } from './payloadValidation';
import { Name } from './repairs';

export const myWorkItemType = v.enum(MyWorkItemType);
export const myWorkPriority = v.enum(MyWorkPriority);

const Authorship = v.looseObject({ by: v.optional(v.string()), on: v.optional(v.string()) });

const StatusChoice = v.looseObject({
  value: v.string(),
  label: v.string(),
  // The choices come from the status field, where what is not set may be null.
  icon_type: v.nullish(v.string()),
  value_color: v.nullish(v.string()),
  default_color: v.nullish(v.string()),
  value_help_text: v.nullish(v.string()),
  value_icon: v.nullish(v.string()),
  value_order: v.nullish(v.number()),
  weight: v.nullish(v.number()),
  is_complete: v.nullish(v.boolean()),
  is_default: v.nullish(v.boolean()),
});

const MyWorkRecord = v.looseObject({
  id: v.string(),
  item_type: myWorkItemType,
  title: v.string(),
  application: v.nullable(v.string()),
  record_id: v.nullable(v.string()),
  comment: v.nullable(v.string()),
  field_name: v.nullable(v.string()),
  field_slug: v.nullable(v.string()),
  field_str_value: v.nullable(v.string()),
  assigned_to: v.string(),
  due_date: v.nullish(
    v.looseObject({
      to_date: v.nullable(v.looseObject({ date: v.nullable(v.string()), include_time: v.boolean() })),
    }),
  ),
  priority: v.nullish(myWorkPriority),
  status: v.string(),
  status_choices: v.array(StatusChoice),
  resolved_date: v.nullable(v.string()),
  solution: v.nullish(v.string()),
  first_created: Authorship,
  last_updated: Authorship,
});

/** Accept any string: newer servers may send more columns. */
const Column = Name as v.GenericSchema<MyWorkHeaderTypes>;

const MyWorkSettings = v.looseObject({
  type: v.picklist(['open', 'closed']),
  group_by: v.nullable(Column),
  sort: v.looseObject({ field: Column, direction: v.picklist(['asc', 'desc']) }),
});

const DueDate = v.looseObject({ date: v.string(), include_time: v.boolean() });

const items = createValidations(MyWorkRecord, DataValidationScope.MyWork);

export const myWorkValidations = {
  model: items.model,
  settings: MyWorkSettings,
  modelArray: items.modelArray,
  single: items.single,
  settingsArray: createValidations(MyWorkSettings, DataValidationScope.MyWork).modelArray,
  /** Returns the item when it is valid, else reports it and throws. */
  upsert(item: unknown) {
    const valid = items.single(item);
    if (!valid) throw new Error('Not a valid response.');
    return valid;
  },
  myWorkToDateRequiredModel: createValidations(DueDate, DataValidationScope.MyWork).single,
};
