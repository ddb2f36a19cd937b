interface Node {
  type?: string;
  attrs?: { [key: string]: unknown } | null;
  content?: Node[];
  text?: string;
  marks?: { type: string; attrs?: { [key: string]: unknown } }[];
}

// Documents can have any types: in an object, "constructor" would be found.
const blocks = new Map<string | undefined, string>(
  Object.entries({
    paragraph: 'p',
    ordered_list: 'ol',
    bullet_list: 'ul',
    list_item: 'li',
    blockquote: 'blockquote',
    code_block: 'pre',
    callout: 'div',
    table: 'table',
    table_row: 'tr',
    table_cell: 'td',
    table_header: 'th',
  }),
);

const marks = new Map(
  Object.entries({
    strong: 'strong',
    em: 'em',
    underline: 'u',
    strikethrough: 's',
    code: 'code',
  }),
);

/** Whether there is nothing but empty paragraphs. */
function isEmpty({ type, text, content = [] }: Node): boolean {
  return type === 'text' ? !text : type === 'paragraph' && content.every(isEmpty);
}

/** Converts a rich-text document to HTML, an empty one to an empty text: that is how the app knows what is missing. */
export function toHtml(document: unknown) {
  const content = (document as Node | null)?.content ?? [];
  return content.every(isEmpty) ? '' : `<div class="rendered">${content.map(nodeHtml).join('')}</div>`;
}

/** Converts a rich-text document to plain text, with a line per block. */
export function toText(document: unknown): string {
  const node = document as Node | null;
  if (!node) return '';
  if (node.type === 'text') return node.text ?? '';
  if (node.type === 'mention') return `@${String(node.attrs?.title ?? '')}`;
  if (node.type === 'hard_break') return '\n';
  const isInline = node.type === 'paragraph' || node.type === 'heading';
  return (node.content ?? []).map(toText).join(isInline ? '' : '\n');
}

/** The plain text for cells and notifications, which render it as HTML. */
export const toPreview = (document: unknown) => escape(toText(document));

/** Creates a document of plain paragraphs. */
export function paragraphs(...texts: string[]) {
  const content = texts.map((text) => ({
    type: 'paragraph',
    attrs: { textAlign: null },
    content: [{ type: 'text', text }],
  }));
  return { type: 'doc', content };
}

/** Creates a document of a heading and plain paragraphs. */
export function titled(title: string, ...texts: string[]) {
  const heading = {
    type: 'heading',
    attrs: { level: 1, textAlign: null },
    content: [{ type: 'text', text: title }],
  };
  return { type: 'doc', content: [heading, ...paragraphs(...texts).content] };
}

/** Creates a rich-text field's value from a document. */
export function richValue(data: unknown) {
  return { data, html: toHtml(data), yjsData: '', preview: toPreview(data) };
}

function nodeHtml(node: Node): string {
  const inner = (node.content ?? []).map(nodeHtml).join('');
  const attributes = node.attrs ?? {};
  const align = attributes.textAlign ? ` class="align-${escape(attributes.textAlign)}"` : '';
  if (node.type === 'text') return textHtml(node);
  if (node.type === 'heading') {
    const level = Math.min(6, Math.max(1, Number(attributes.level) || 1));
    return `<h${level}${align}>${inner}</h${level}>`;
  }
  if (node.type === 'horizontal_rule') return '<hr>';
  if (node.type === 'hard_break') return '<br>';
  if (node.type === 'mention') {
    const { id, title, prefix = '@' } = attributes;
    const application = (attributes.application as { id?: string } | undefined)?.id ?? '';
    return (
      `<a mention-id="${escape(id)}" mention-application-id="${escape(application)}" title="${escape(title)}">` +
      `${escape(prefix)}${escape(title)}</a>`
    );
  }
  if (node.type === 'image') return `<img src="${escape(attributes.src)}" alt="${escape(attributes.alt)}">`;
  const tag = blocks.get(node.type);
  return tag ? `<${tag}${align}>${inner}</${tag}>` : inner;
}

function textHtml(node: Node) {
  let html = escape(node.text);
  for (const mark of node.marks ?? []) {
    const tag = marks.get(mark.type);
    const href = String(mark.attrs?.href ?? '');
    if (tag) html = `<${tag}>${html}</${tag}>`;
    else if (mark.type === 'link' && /^(https?|mailto|tel):/i.test(href)) {
      html = `<a href="${escape(href)}">${html}</a>`;
    }
  }
  return html;
}

function escape(value: unknown) {
  const references: { [character: string]: string } = {
    '&': '&amp;',
    '<': '&lt;',
    '>': '&gt;',
    '"': '&quot;',
  };
  return String(value ?? '').replace(/[&<>"]/g, (character) => references[character] ?? character);
}
