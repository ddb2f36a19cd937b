import { DomUtils } from 'htmlparser2';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { parseHtml } from '@/platform/rich-text/parseHtml';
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

const blocksOf = (value: unknown) => objectsIn(memberOf(memberOf(value, 'data'), 'content'));

function mergeBlocks(versions: Versions) {
  const blocks: object[] = [];
  // Equal blocks are different objects in each version.
  const toShared = (block: object) => {
    const known = blocks.find((other) => isEqual(other, block));
    if (!known) blocks.push(block);
    return known ?? block;
  };
  return mergeAs((value) => blocksOf(value).map(toShared), versions);
}

const WRAPPER = /^<div class="rendered" ?>(.*)<\/div ?>$/s;

function mergeElements(versions: Versions): string {
  const toElements = (value: unknown) =>
    parseHtml(textMember(value, 'html').replace(WRAPPER, '$1')).children.map((node) =>
      DomUtils.getOuterHTML(node),
    );
  return `<div class="rendered">${mergeAs(toElements, versions).join('')}</div>`;
}

/** Merges the changes of two members to a rich document, block by block. */
export function mergeDocuments(...versions: Versions): unknown {
  const mine = versions[1] as KavroDocValue | null | undefined;
  // Other clients store some documents as HTML only.
  const isComparable = versions.every((value) => blocksOf(value).length > 0 || !textMember(value, 'html'));
  // A page with a state of its own has received what others have written while it was open.
  if (!mine || mine.yjsData || !isComparable) return mine;
  const data = { ...mine.data, content: mergeBlocks(versions) };
  return { ...mine, data, html: mergeElements(versions) };
}
