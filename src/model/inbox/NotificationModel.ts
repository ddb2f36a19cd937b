/**
 * Describes a notification: what happened, to which target, and the details in `parameters`. Only
 * `id` is required. `target`, `target_extra` and `parameters` can be missing or null, so check
 * each level before reading from it, as in `target?.target_extra?.record_id`.
 */
export interface NotificationTarget {
  /** A `TargetType` value. */
  target_type?: string;
  target_id?: string;
  target_extra?: {
    application_id?: string;
    /** The commented record, when the target is a comment. */
    record_id?: string;
    comment_id?: string;
  } | null;
}

export interface NotificationModel {
  id: string;
  /** A `NotificationAction` value. */
  action?: string;
  actor_id?: string;
  datetime?: string;
  read?: boolean;
  target?: NotificationTarget | null;
  parameters?: {
    type?: string;
    access?: string;
    team_ids?: string[];
    field_index?: number;
    field_name?: string;
    due_date?: string;
    solution_name?: string;
    fields?: string[];
    message?: string;
    limit?: number;
    send_from?: string[];
    import_source?: string;
    preview?: string;
  } | null;
}
