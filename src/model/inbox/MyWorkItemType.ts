/**
 * The kinds of work item, as held in `item_type` of `MyWorkRecordModel`.
 */
export const MyWorkItemType = {
  comment: 'comment',
  checklistItem: 'checklist_item',
  record: 'record',
  task: 'task',
} as const;

export type MyWorkItemType = (typeof MyWorkItemType)[keyof typeof MyWorkItemType];
