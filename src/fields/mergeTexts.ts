import { DomUtils } from 'htmlparser2';
import { ContentType } from '@/model/fields/ContentType';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { type HtmlNode, parseHtml } from '@/platform/rich-text/parseHtml';
import { isEqual } from '@/utils/lists';
import { mergeLines } from '@/utils/mergeLines';
import { memberOf, objectsIn, plainText, textMember } from './readValue';

type Versions = [opened: unknown, mine: unknown, stored: unknown];

function mergeAs<Line>(toLines: (value: unknown) => Line[], versions: Versions): Line[] {
  const [opened, mine, stored] = versions.map(toLines) as [Line[], Line[], Line[]];
  return mergeLines(opened, mine, stored);
}

/** Merges the changes of two members to a plain text, line by line. */
export function mergeTexts(...versions: Versions): string {
  // Inputs write other line breaks than some clients.
  const toLines = (text: unknown) => (text ? plainText(text).split(/\r\n|\r|\n/) : []);
  return mergeAs(toLines, versions).join('\n');
}

function getListItems(node: HtmlNode): HtmlNode[] {
  if (!('children' in node && 'name' in node) || !/^[uo]l$/.test(node.name)) return [];
  return node.children.filter((child) => 'name' in child && child.name === 'li');
}

/** The lines of an HTML text. Each item of a list is one, as a list of its own. */
export function splitHtml(html: string): string[] {
  return parseHtml(html).children.flatMap((node) => {
    const items = getListItems(node);
    const lines =
      items.length > 0 ? items.map((item) => ({ ...node, children: [item] }) as HtmlNode) : [node];
    return lines.map((line) => DomUtils.getOuterHTML(line));
  });
}

/** Neighbouring items become one list again. */
export function joinHtml(lines: readonly string[]): string {
  return lines.reduce((html, line, index) => {
    const start = /^<[uo]l[^>]*>/.exec(line)?.[0];
    const isContinued = start !== undefined && lines[index - 1]?.startsWith(start);
    return isContinued ? html.slice(0, -'</ul>'.length) + line.slice(start.length) : html + line;
  }, '');
}

type Block = Readonly<Record<string, unknown>>;

const blocksOf = (value: unknown): Block[] => objectsIn(memberOf(memberOf(value, 'data'), 'content'));

const lists: readonly unknown[] = [ContentType.BulletList, ContentType.OrderedList, ContentType.CheckList];
const isList = ({ type }: Block) => lists.includes(type);

const splitBlock = (block: Block): Block[] =>
  isList(block) ? objectsIn(block.content).map((item) => ({ ...block, content: [item] })) : [block];

function joinBlocks(lines: readonly Block[]): Block[] {
  const joined: Block[] = [];
  for (const line of lines) {
    const last = joined.at(-1);
    const isContinued = last && isList(line) && isEqual({ ...last, content: [] }, { ...line, content: [] });
    if (!isContinued) joined.push(line);
    else joined.splice(-1, 1, { ...last, content: [...objectsIn(last.content), ...objectsIn(line.content)] });
  }
  return joined;
}

function mergeBlocks(versions: Versions): Block[] {
  const known: Block[] = [];
  // Equal blocks are different objects in each version.
  const toShared = (block: Block) => {
    const shared = known.find((other) => isEqual(other, block));
    if (!shared) known.push(block);
    return shared ?? block;
  };
  return joinBlocks(mergeAs((value) => blocksOf(value).flatMap(splitBlock).map(toShared), versions));
}

const WRAPPER = /^<div class="rendered" ?>(.*)<\/div ?>$/s;

/** Merges the changes of two members to a rich document, line by line. */
export function mergeDocuments(...versions: Versions): unknown {
  const mine = versions[1] as KavroDocValue | null | undefined;
  // Other clients store some documents as HTML only.
  const isComparable = versions.every((value) => blocksOf(value).length > 0 || !textMember(value, 'html'));
  // A page with a state of its own has received what others have written while it was open.
  if (!mine || mine.yjsData || !isComparable) return mine;
  const toLines = (value: unknown) => splitHtml(textMember(value, 'html').replace(WRAPPER, '$1'));
  return {
    ...mine,
    data: { ...mine.data, content: mergeBlocks(versions) },
    html: `<div class="rendered">${joinHtml(mergeAs(toLines, versions))}</div>`,
  };
}
