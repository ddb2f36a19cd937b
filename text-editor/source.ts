/** A node of a stored document. It comes from outside, and may hold anything. */
export interface StoredNode {
  type: string;
  attrs?: Record<string, unknown> | null;
  content?: StoredNode[];
  text?: string;
  marks?: StoredMark[];
}

export interface StoredMark {
  type: string;
  attrs?: Record<string, unknown> | null;
}

/** An element of an HTML text, without what is in it. */
export interface Tag {
  tag: string;
  attributes: Record<string, string>;
}

export interface HtmlElement extends Tag {
  content: HtmlNode[];
}

export type HtmlNode = string | HtmlElement;

/** What a node of the editor was read from, so that it is written as it came, with what the editor does not know. */
export interface Source {
  /** Without its content, unless the editor shows it as a locked box. */
  node?: StoredNode;
  element?: HtmlElement;
  /** The text had no paragraph or element of its own, for example in a list item: alone there, or among others. */
  loose?: 'alone' | 'among';
}

/** The same for a mark. A mark can consist of several elements, the outermost first. */
export interface MarkSource {
  mark?: StoredMark;
  tags?: Tag[];
}

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The nodes or marks in a stored list. */
export const partsOf = <Part extends StoredMark>(list: readonly Part[] | undefined): Part[] =>
  Array.isArray(list) ? list.filter((part) => isObject(part) && typeof part.type === 'string') : [];

/** Nobody nests so deep, and thousands of levels would stop the page. */
export const MOST_LEVELS = 50;

/** The words of a node that the editor does not know. */
export function wordsOf(node: StoredNode, levels = MOST_LEVELS): string {
  if (levels === 0) return '';
  const inner = partsOf(node.content).map((part) => wordsOf(part, levels - 1));
  return [node.text, node.attrs?.title, ...inner]
    .filter((words) => words && typeof words === 'string')
    .join(' ');
}

/** What a copied node or mark carries along to another document. */
export const toData = (stored: StoredMark | undefined): { 'data-source'?: string } =>
  stored ? { 'data-source': JSON.stringify(stored) } : {};

/** Reads it again. The clipboard may come from any page: it must not bring elements. */
export function readData(element: HTMLElement): StoredNode | undefined {
  try {
    const stored: unknown = JSON.parse(element.dataset.source ?? '');
    if (isObject(stored) && typeof stored.type === 'string') return stored as unknown as StoredNode;
  } catch {
    // It was not copied from here.
  }
  return undefined;
}
