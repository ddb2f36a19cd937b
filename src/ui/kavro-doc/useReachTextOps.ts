import { ContentType } from '@/model/fields/ContentType';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { randomUUID } from '@/platform/randomUUID';
import { exportText, hasContent, partsOf } from './documentContent';
import { importText } from './importText';

export interface ChecklistItem {
  id: string;
  content: Pick<KavroDocValue, 'data' | 'html'>;
  completed: boolean;
  /** A member's id. */
  assignee: string | null;
  due_date: unknown;
  completed_at: string | null;
}

export function createNewItem(): ChecklistItem {
  const content = [{ type: ContentType.Text, text: '' }];
  const paragraph = { type: ContentType.Paragraph, attrs: { textAlign: null }, content };
  return {
    id: randomUUID(),
    content: { data: { type: ContentType.Doc, content: [paragraph] }, html: '' },
    completed: false,
    assignee: null,
    due_date: null,
    completed_at: null,
  };
}

type ItemWithContent = { content?: { data?: KavroDocValue['data'] | null } | null };

/** Whether the item's first line is empty. */
function isItemEmpty({ content }: ItemWithContent): boolean {
  return !partsOf(partsOf(content?.data?.content)[0]?.content)[0]?.text;
}

/** Whether the item can be removed when it loses the focus. */
export function isEmptyOrSpaces({ content }: ItemWithContent): boolean {
  return !partsOf(content?.data?.content).some(hasContent);
}

const operations = { importText, exportText, createNewItem, isItemEmpty, isEmptyOrSpaces };

/** Text conversions for the editors of checklist items and descriptions. */
export function useReachTextOps() {
  return operations;
}
