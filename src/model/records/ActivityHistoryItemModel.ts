import type { FieldParamsModel } from '../fields/FieldModel';

export const FieldAction = {
  create: 'field_create',
  update: 'field_update',
  delete: 'field_delete',
  comment: 'comment',
  markDeleted: 'mark_deleted',
} as const;

export type FieldAction = (typeof FieldAction)[keyof typeof FieldAction];

export const EmailAction = {
  send: 'communication_center_email_send',
  reply: 'communication_center_email_reply',
} as const;

export type EmailAction = (typeof EmailAction)[keyof typeof EmailAction];

export const EMAIL_ACTIONS: readonly string[] = Object.values(EmailAction);

/** The kinds of comment activity in a record's history. */
export const CommentAction = {
  reply: 'REPLY_CREATED',
  unresolved: 'UNRESOLVED',
  resolve: 'RESOLVED',
  createComment: 'CREATED',
  editComment: 'EDITED',
  replyEdit: 'REPLY_EDITED',
  delete: 'DELETED',
  replyDelete: 'REPLY_DELETED',
  unassigned: 'UNASSIGNED',
  emailCommented: 'EMAIL_COMMENT_CREATED',
} as const;

export type CommentAction = (typeof CommentAction)[keyof typeof CommentAction];

/** A field as it was when it was changed: its settings may have an older form than those of today. */
export interface RecordedField {
  label?: string;
  slug?: string;
  field_type?: string;
  params?: FieldParamsModel | null;
}

export interface ActivityHistoryItemModel {
  id: string;
  action: FieldAction | EmailAction;
  /** The id of the member who made the change. */
  actor_id: string;
  datetime: string;
  parameters: {
    field_from?: RecordedField | null;
    previous_value?: unknown;
    current_value?: unknown;
    preview?: string;
    type?: CommentAction;
    form_data?: { formLabel?: string } | null;
    send_from?: string[];
    subject?: string;
  };
  automation_data?: { label?: string } | null;
  /** Not from the server: changes grouped under this one. */
  subItems?: ActivityHistoryItemModel[];
}
