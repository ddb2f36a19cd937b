/*
 * Decides whether a rich-text document is simple enough for the plain renderer by walking its
 * nodes; one unsupported node, mark or attribute anywhere rules out the whole document.
 */
import { ContentType, MarkType } from '@/model/fields/ContentType';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { isTooDeep, partsOf } from '@/ui/kavro-doc/documentContent';

const plainNodes: ReadonlySet<string> = new Set([
  ContentType.Doc,
  ContentType.Paragraph,
  ContentType.Heading,
  ContentType.BulletList,
  ContentType.OrderedList,
  ContentType.ListItem,
  ContentType.Text,
  ContentType.Mention,
]);
const plainMarks: ReadonlySet<string> = new Set(Object.values(MarkType));

function isPlain({ type, attrs, marks, content }: KavroDocNode): boolean {
  // A missing `size` counts as "medium" and passes, while any other size fails.
  return (
    plainNodes.has(type) &&
    // Mentions of records are links.
    attrs?.prefix !== '#' &&
    (attrs?.size ?? 'medium') === 'medium' &&
    partsOf(marks).every((mark) => plainMarks.has(mark.type)) &&
    partsOf(content).every(isPlain)
  );
}

/** Whether `PlainDocument` renders all of a document; the others need the document page. */
export function isPlainDocument(document: KavroDocNode): boolean {
  // The depth check comes first, because `isPlain` calls itself for each level of content.
  return !isTooDeep(document) && isPlain(document);
}
