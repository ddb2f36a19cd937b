/*
 * Describes one entry in a member's list of work, with the same shape for each kind of item;
 * `item_type` tells the kinds apart.
 */
import type { MyWorkItemType } from './MyWorkItemType';
import type { MyWorkPriority } from './MyWorkPriority';

/**
 * Only `value` and `label` are certain to be there; the other properties can be missing or null.
 */
export interface MyWorkStatusChoice {
  value: string;
  label: string;
  icon_type?: string | null;
  value_color?: string | null;
  default_color?: string | null;
  value_help_text?: string | null;
  value_icon?: string | null;
  value_order?: number | null;
  weight?: number | null;
  is_complete?: boolean | null;
  is_default?: boolean | null;
}

interface Authorship {
  by?: string;
  on?: string;
}

/**
 * An object of this type can still hold no date, so test `date` and not just the object.
 */
export interface MyWorkDateValue {
  date: string | null;
  include_time: boolean;
}

/** A record, checklist item, comment or task that is assigned to the member. */
export interface MyWorkRecordModel {
  id: string;
  item_type: MyWorkItemType;
  title: string;
  application: string | null;
  record_id: string | null;
  comment: string | null;
  field_name: string | null;
  field_slug: string | null;
  field_str_value: string | null;
  assigned_to: string;
  /**
   * A due date can be absent at three levels: here, in `to_date` and in its `date`. Read it as
   * `due_date?.to_date?.date`.
   */
  due_date?: { from_date?: MyWorkDateValue | null; to_date: MyWorkDateValue | null } | null;
  priority?: MyWorkPriority | null;
  status: string;
  status_choices: MyWorkStatusChoice[];
  /** Set when the item was closed. */
  resolved_date: string | null;
  solution?: string | null;
  first_created: Authorship;
  last_updated: Authorship;
}
