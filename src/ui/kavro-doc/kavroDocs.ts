import { ContentType } from '@/model/fields/ContentType';
import type { KavroDocNode, KavroDocValue } from '@/model/fields/KavroDocValue';
import { escapeHtml } from '@/utils/escapeHtml';
import { isEqual } from '@/utils/lists';
import { partsOf } from './documentContent';

const docOf = (attrs: KavroDocNode['attrs'], content?: KavroDocNode[]): KavroDocNode => ({
  type: ContentType.Doc,
  content: [{ type: ContentType.Paragraph, attrs, ...(content && { content }) }],
});

export const EMPTY_P_TEXT = docOf({ textAlign: null }, [{ type: ContentType.Text, text: '' }]);
const EMPTY_P_WITH_PARAMS = docOf({ textAlign: 'left', size: 'medium' });

const emptyDocs = [
  EMPTY_P_TEXT,
  EMPTY_P_WITH_PARAMS,
  docOf({ textAlign: null }),
  docOf({ textAlign: null }, []),
];

/** Whether a document equals one of the empty documents that the editor page creates. */
export function isKavroDocEmpty(doc: KavroDocValue['data'] | null | undefined): boolean {
  if (!doc?.content?.length) return true;
  // Empty documents have a single short paragraph: skip the comparison for longer ones.
  if (doc.content.length > 1) return false;
  return emptyDocs.some((empty) => isEqual(empty, doc));
}

/** A document that shows a grey placeholder text. */
export function getPlaceholderKavroDoc(text: string): KavroDocValue {
  return {
    data: docOf({ textAlign: 'left', size: 'medium' }, [{ type: ContentType.Text, text }]),
    html: `<p><span style="color: grey">${escapeHtml(text)}</span></p>`,
    yjsData: '',
  };
}

/** Centres, in place, every node with an alignment, except lists. */
export function updateTextAlignToCenter<Node extends KavroDocNode>(node: Node): Node {
  if (node.type === ContentType.ListItem || node.type === ContentType.BulletList) return node;
  if (node.attrs?.textAlign) node.attrs.textAlign = 'center';
  for (const part of partsOf(node.content)) updateTextAlignToCenter(part);
  return node;
}
