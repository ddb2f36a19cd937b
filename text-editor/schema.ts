import {
  type AttributeSpec,
  type DOMOutputSpec,
  type Node,
  Schema,
  type TagParseRule,
} from 'prosemirror-model';
import { type HtmlNode, type MarkSource, readData, type Source, toData, wordsOf } from './source.ts';

/**
 * The default of null lets nodes and marks be created without a source, as happens for what is
 * typed here.
 */
const source: Record<string, AttributeSpec> = { source: { default: null } };
const aligned: Record<string, AttributeSpec> = { ...source, textAlign: { default: null } };

/**
 * A missing source becomes an empty object, so callers can take `node` or `element` from it
 * without a check.
 */
export const sourceOf = ({ attrs }: Node): Source => (attrs.source as Source | null) ?? {};

/**
 * Attributes for the drawn element. Only lower-case letters pass as alignment, so a stored value
 * cannot add further declarations: `center` gives `text-align: center`, while `left; color: red`
 * gives no style at all. Types without a `textAlign` attribute take the same path as null and get
 * none either.
 */
function look(node: Node) {
  const { textAlign } = node.attrs;
  const style = /^[a-z]+$/.test(textAlign ?? '') ? { style: `text-align: ${textAlign}` } : {};
  return { ...style, ...toData(sourceOf(node).node) };
}

/**
 * Without readable data the source is null rather than false, so the parse rule still matches and
 * foreign HTML becomes an ordinary node. What was read goes under `node`, never under `element`,
 * because the clipboard may not bring elements.
 */
function readSource(element: HTMLElement): { source: Source | null } {
  const node = readData(element);
  return { source: node ? { node } : null };
}

/**
 * An element without alignment has an empty string in its style, which becomes null to equal the
 * attribute's default.
 */
const readLook = (element: HTMLElement) => ({
  ...readSource(element),
  textAlign: element.style.textAlign || null,
});

/** An element of a stored text, which the app has freed from everything harmful. */
function toElement(node: HtmlNode): string | [string, ...unknown[]] {
  // Builds the nested arrays that ProseMirror draws: tag, attributes, then the children. Strings
  // become text nodes and are not parsed as HTML.
  return typeof node === 'string' ? node : [node.tag, node.attributes, ...node.content.map(toElement)];
}

/** The words of what the editor does not know. */
function readLockedWords(locked: Node): string {
  // A node without words shows its type instead, so `some_box` reads as "some box". A locked HTML
  // element has no stored node and gives an empty string.
  const { node } = sourceOf(locked);
  return node ? wordsOf(node) || node.type.replaceAll('_', ' ') : '';
}

/** What the editor does not know shows as a box with its words, or as the element that it was. */
function drawLocked(tag: string) {
  return (locked: Node): DOMOutputSpec => {
    const { node, element } = sourceOf(locked);
    const content = element ? toElement(element) : readLockedWords(locked);
    return [
      tag,
      { class: element ? 'element' : 'locked', contenteditable: 'false', ...toData(node) },
      content,
    ];
  };
}

/**
 * Called while the schema is being built, so it has to be defined above it. The priority puts
 * `div.locked` ahead of the paragraph's rule for any `div`, which would otherwise take it.
 */
const readLocked = (tag: string): TagParseRule[] => [
  {
    tag: `${tag}.locked`,
    priority: 60,
    // Returning false rejects the match, so an element of another page that happens to have this
    // class is left to the other rules.
    getAttrs: (element) => readData(element) !== undefined && readSource(element),
  },
];

/**
 * The element's `start` wins over the stored `order`. The last `|| 1` catches what is not a
 * number, and zero: "5" gives 5, "x" and "0" give 1.
 */
function firstNumber(list: Node): number {
  const { element, node } = sourceOf(list);
  return Number(element?.attributes.start ?? node?.attrs?.order ?? 1) || 1;
}

/**
 * Like readSource, but the data goes under `mark`, where MarkSource expects it.
 */
const readMark = (element: HTMLElement): { source: MarkSource | null } => {
  const mark = readData(element);
  return { source: mark ? { mark } : null };
};

/** What both editors know. `source` keeps everything else that a node or mark came with. */
export const schema = new Schema({
  nodes: {
    doc: { content: 'block+', attrs: source },
    paragraph: {
      group: 'block',
      content: 'inline*',
      attrs: aligned,
      parseDOM: [{ tag: 'p', getAttrs: readLook }, { tag: 'div' }],
      toDOM: (node) => ['p', look(node), 0],
    },
    heading: {
      group: 'block',
      content: 'inline*',
      attrs: { ...aligned, level: { default: 1 } },
      defining: true,
      parseDOM: [1, 2, 3, 4, 5, 6].map((level) => ({
        tag: `h${level}`,
        // The level comes from the tag that matched, as the rules are made one for each of h1 to
        // h6.
        getAttrs: (element) => ({ ...readLook(element), level }),
      })),
      toDOM: (node) => [`h${node.attrs.level}`, look(node), 0],
    },
    code_block: {
      group: 'block',
      content: 'inline*',
      attrs: source,
      code: true,
      defining: true,
      parseDOM: [{ tag: 'pre', preserveWhitespace: 'full', getAttrs: readSource }],
      toDOM: (node) => ['pre', look(node), 0],
    },
    bullet_list: {
      group: 'block',
      content: 'list_item+',
      attrs: source,
      parseDOM: [{ tag: 'ul', getAttrs: readSource }],
      toDOM: (node) => ['ul', look(node), 0],
    },
    ordered_list: {
      group: 'block',
      content: 'list_item+',
      attrs: source,
      parseDOM: [{ tag: 'ol', getAttrs: readSource }],
      // `start` only makes the browser count from the right number. The parse rule takes the order
      // from `data-source`.
      toDOM: (node) => ['ol', { ...look(node), start: firstNumber(node) }, 0],
    },
    list_item: {
      content: 'block+',
      attrs: source,
      defining: true,
      parseDOM: [{ tag: 'li', getAttrs: readSource }],
      toDOM: (node) => ['li', look(node), 0],
    },
    blockquote: {
      group: 'block',
      content: 'block+',
      attrs: source,
      defining: true,
      parseDOM: [{ tag: 'blockquote', getAttrs: readSource }],
      toDOM: (node) => ['blockquote', look(node), 0],
    },
    /** Lines in a box: a callout, or an element that holds others. */
    box: {
      group: 'block',
      content: 'block+',
      attrs: source,
      defining: true,
      parseDOM: [{ tag: 'div.box', priority: 60, getAttrs: readSource }],
      // The class `box` is what the parse rule looks for, so only a box from a stored node is
      // recognised when pasted. `look` adds no class and cannot replace this one.
      toDOM: (node) => ['div', { class: sourceOf(node).node ? 'box' : 'element', ...look(node) }, 0],
    },
    horizontal_rule: { group: 'block', attrs: source, parseDOM: [{ tag: 'hr' }], toDOM: () => ['hr'] },
    locked: {
      group: 'block',
      attrs: source,
      atom: true,
      leafText: readLockedWords,
      parseDOM: readLocked('div'),
      toDOM: drawLocked('div'),
    },

    text: { group: 'inline' },
    mention: {
      group: 'inline',
      inline: true,
      atom: true,
      attrs: {
        ...source,
        id: {},
        applicationId: { default: '' },
        title: { default: '' },
        prefix: { default: '@' },
      },
      leafText: ({ attrs }) => `${attrs.prefix}${attrs.title}`,
      parseDOM: [
        {
          tag: 'a[mention-id]',
          priority: 60,
          // The selector requires `mention-id`, so the id is not null here. The higher priority
          // keeps a mention that also has an `href` from being read as a link.
          getAttrs: (element) => ({
            ...readSource(element),
            id: element.getAttribute('mention-id'),
            applicationId: element.getAttribute('mention-application-id') ?? '',
            title: element.title,
          }),
        },
      ],
      // Writes the same attribute names that the parse rule reads. The visible words are drawn
      // only; the title is read back from its attribute.
      toDOM(node) {
        const { id, applicationId, title, prefix } = node.attrs;
        const names = { 'mention-id': id, 'mention-application-id': applicationId, title };
        return [
          'a',
          { ...names, contenteditable: 'false', ...toData(sourceOf(node).node) },
          `${prefix}${title}`,
        ];
      },
    },
    hard_break: {
      group: 'inline',
      inline: true,
      selectable: false,
      attrs: source,
      parseDOM: [{ tag: 'br' }],
      toDOM: () => ['br'],
      // Keeps the break in plain text: "a", a break and "b" read as "a\nb" instead of "ab".
      leafText: () => '\n',
    },
    locked_inline: {
      group: 'inline',
      inline: true,
      atom: true,
      attrs: source,
      leafText: readLockedWords,
      parseDOM: readLocked('span'),
      toDOM: drawLocked('span'),
    },
  },
  marks: {
    /** Whatever else a text has, such as a colour; also several of them. */
    other: {
      attrs: source,
      excludes: '',
      parseDOM: [
        { tag: 'span.mark', getAttrs: (element) => readData(element) !== undefined && readMark(element) },
      ],
      // Needs a source, as destructuring null would throw. If the mark came from HTML, its
      // outermost element is drawn as it was; otherwise a span carries the stored mark, in the
      // form that the rule above reads. The empty `excludes` lets several of these marks lie on
      // one text.
      toDOM({ attrs }) {
        const { mark, tags: [element] = [] } = attrs.source as MarkSource;
        return element
          ? [element.tag, element.attributes, 0]
          : ['span', { class: 'mark', ...toData(mark) }, 0];
      },
    },
    link: {
      attrs: { ...source, href: {} },
      inclusive: false,
      parseDOM: [
        {
          tag: 'a[href]',
          // Any link matches, with or without `data-source`; its source is then null.
          getAttrs: (element) => ({ ...readMark(element), href: element.getAttribute('href') }),
        },
      ],
      toDOM: ({ attrs }) => ['a', { href: attrs.href }, 0],
    },
    strong: { attrs: source, parseDOM: [{ tag: 'strong' }, { tag: 'b' }], toDOM: () => ['strong', 0] },
    em: { attrs: source, parseDOM: [{ tag: 'em' }, { tag: 'i' }], toDOM: () => ['em', 0] },
    underline: { attrs: source, parseDOM: [{ tag: 'u' }], toDOM: () => ['u', 0] },
    strikethrough: { attrs: source, parseDOM: [{ tag: 's' }, { tag: 'strike' }], toDOM: () => ['s', 0] },
    code: { attrs: source, parseDOM: [{ tag: 'code' }], toDOM: () => ['code', 0] },
  },
});
