import { isLink } from '@/api/openLink';
import { memberOf, plainText, textMember } from '@/fields/readValue';
import { ContentType, MarkType } from '@/model/fields/ContentType';
import type { KavroDocNode, KavroDocValue } from '@/model/fields/KavroDocValue';
import { escapeHtml } from '@/utils/escapeHtml';
import { lookUp } from '@/utils/lookUp';
import { isBlankDocument, isTooDeep, partsOf } from './documentContent';

const tagsByType: Record<string, string | undefined> = {
  [ContentType.Paragraph]: 'p',
  [ContentType.BulletList]: 'ul',
  [ContentType.OrderedList]: 'ol',
  [ContentType.ListItem]: 'li',
  [ContentType.Blockquote]: 'blockquote',
};

const tagsByMark: Record<string, string | undefined> = {
  [MarkType.Bold]: 'strong',
  [MarkType.Italic]: 'em',
  [MarkType.Underline]: 'u',
  [MarkType.Strikethrough]: 's',
  [MarkType.Code]: 'code',
};

function exportNode({ type, attrs, content, text, marks }: KavroDocNode): string {
  if (type === ContentType.Text) {
    return partsOf(marks).reduce(
      (html, mark) => {
        const href = String(mark.attrs?.href ?? '');
        if (mark.type === ContentType.Link && isLink(href))
          return `<a href="${escapeHtml(href)}">${html}</a>`;
        const tag = lookUp(tagsByMark, mark.type);
        return tag ? `<${tag}>${html}</${tag}>` : html;
      },
      escapeHtml(plainText(text)),
    );
  }
  if (type === ContentType.Mention) {
    const [id, applicationId, title, prefix] = [
      attrs?.id,
      memberOf(attrs?.application, 'id'),
      attrs?.title,
      attrs?.prefix ?? '@',
    ].map((value) => escapeHtml(plainText(value)));
    // Editors read the name from the attribute.
    return `<a mention-id="${id}" mention-application-id="${applicationId}" title="${title}">${prefix}${title}</a>`;
  }
  const inner = partsOf(content).map(exportNode).join('');
  const tag = type === ContentType.Heading ? `h${Number(attrs?.level) || 1}` : lookUp(tagsByType, type);
  // An empty paragraph is a blank line.
  const align = /^(center|right)$/.exec(plainText(attrs?.textAlign))?.[0];
  return tag ? `<${tag}${align ? ` class="align-${align}"` : ''}>${inner || '<br>'}</${tag}>` : inner;
}

const exported = new WeakMap<object, string>();

/** Converts a document to HTML, unless it has unsupported content: see `hasUnsupportedContent`. */
export function exportHtml(data: KavroDocValue['data']): string {
  let html = exported.get(data);
  if (html === undefined) {
    const document = data as KavroDocNode;
    exported.set(data, (html = isTooDeep(document) ? '' : exportNode(document)));
  }
  return html;
}

/** The HTML of a document, empty when it has no text. Other clients store some as a tree only. */
export function getHtml(value: Partial<KavroDocValue> | null | undefined): string {
  const html = textMember(value, 'html');
  return html || !value?.data || isBlankDocument(value.data) ? html : exportHtml(value.data);
}
