import { isOpenableLink } from '../isOpenableLink';
import { type HtmlElement, type HtmlNode, parseHtml } from './parseHtml';

/** A text or an element, as the editor's page creates it. */
export type EditorNode = string | { tag: string; attributes: Record<string, string>; content: EditorNode[] };

const list = (names: string) => new Set(names.split(' '));

const tags = list(
  'a abbr address article aside b bdi bdo big blockquote br caption center cite code col colgroup dd del dfn div dl ' +
    'dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark nav ol p pre q s samp ' +
    'section small span strike strong sub sup table tbody td tfoot th thead time tr tt u ul var wbr',
);
/** What these contain is no text of a member. Other unknown elements lose only their tags. */
const unreadTags = list(
  'base embed frame frameset iframe link math meta noembed noframes noscript object script select style svg template ' +
    'textarea title',
);
const attributes = list(
  'align alt class color colspan dir height href lang mention-application-id mention-id rel rowspan src start style ' +
    'target title type value width',
);

const STYLE =
  /^\s*(text-align|color|background-color|font-weight|font-style|text-decoration(-line)?)\s*:[\w\s#%.,()!-]*$/i;
/** Links are often typed without their scheme. */
const WITHOUT_SCHEME = /^[^:/?#]*([./?#]|$)/;

/** The attribute's value as far as it is harmless. */
function readAttribute(name: string, value: string): string | undefined {
  if (!attributes.has(name)) return undefined;
  if (name === 'style') {
    const styles = value.split(';');
    return styles.filter((style) => !style.trim() || STYLE.test(style)).join(';');
  }
  if (name !== 'href' && name !== 'src') return value;
  const isHarmless =
    isOpenableLink(value) || WITHOUT_SCHEME.test(value) || (name === 'src' && /^data:image\//i.test(value));
  return isHarmless ? value : undefined;
}

function readElement({ name, attribs, children }: HtmlElement): EditorNode[] {
  if (unreadTags.has(name)) return [];
  const content = readNodes(children);
  if (!tags.has(name)) return content;
  const kept = Object.entries(attribs).flatMap(([key, value]) => {
    const harmless = readAttribute(key, value);
    return harmless === undefined ? [] : [[key, harmless]];
  });
  return [{ tag: name, attributes: Object.fromEntries(kept), content }];
}

function readNodes(nodes: readonly HtmlNode[]): EditorNode[] {
  return nodes.flatMap((node) => {
    if (node.type === 'text') return [node.data];
    return 'attribs' in node ? readElement(node) : [];
  });
}

/**
 * Reads a stored text for the editor. Anyone who may write it can store any HTML, so only what a text needs is kept:
 * nothing that runs, loads a page or covers the editor.
 */
export function readEditorContent(html: string): EditorNode[] {
  return readNodes(parseHtml(html).children);
}
