import * as v from 'valibot';
import type { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createValidations } from './payloadValidation';
import {
  createRepairingValidations,
  ifValid,
  MaybeText,
  Name,
  orElse,
  TextOrNumber,
  validItems,
} from './repairs';

export const myWorkItemType = v.enum(MyWorkItemType);
export const myWorkPriority = v.enum(MyWorkPriority);

/** The title of a record, field or task: it can be null, but must not be missing. */
const Title = v.union([
  ...TextOrNumber.options,
  v.pipe(
    v.null(),
    v.transform(() => ''),
  ),
]);

const Authorship = v.looseObject({ by: MaybeText, on: MaybeText });

const StatusChoice = v.looseObject({
  value: orElse(TextOrNumber, ''),
  label: TextOrNumber,
  value_color: ifValid(v.nullable(v.string())),
});

const DueDay = v.looseObject({ date: v.nullable(v.string()), include_time: orElse(v.boolean(), false) });

// Due dates and choices come from records and fields, which other clients write as well: an invalid one must not hide the
// work that it belongs to.
const MyWorkRecord = v.looseObject({
  id: v.string(),
  item_type: myWorkItemType,
  title: Title,
  application: v.nullable(v.string()),
  record_id: v.nullable(v.string()),
  comment: v.nullable(v.string()),
  field_name: v.nullable(TextOrNumber),
  field_slug: v.nullable(v.string()),
  field_str_value: v.nullable(TextOrNumber),
  assigned_to: v.string(),
  due_date: ifValid(v.nullable(v.looseObject({ to_date: v.nullable(DueDay) }))),
  priority: v.nullish(myWorkPriority),
  status: v.string(),
  status_choices: orElse(validItems(StatusChoice), []),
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

const items = createRepairingValidations<MyWorkRecordModel>(MyWorkRecord, DataValidationScope.MyWork);

export const myWorkValidations = {
  ...items,
  settings: MyWorkSettings,
  settingsArray: createValidations(MyWorkSettings, DataValidationScope.MyWork).modelArray,
  /** Returns the item when it is valid, else reports it and throws. */
  upsert(item: unknown) {
    const valid = items.single(item);
    if (!valid) throw new Error('Not a valid response.');
    return valid;
  },
  myWorkToDateRequiredModel: createValidations(DueDate, DataValidationScope.MyWork).single,
};
