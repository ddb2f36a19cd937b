import { DomUtils } from 'htmlparser2';
import { parseHtml } from '@/platform/rich-text/parseHtml';
import { mergeLines } from '@/utils/mergeLines';
import { importText } from './importText';
import { convertKavroDocHTML } from './mobileHtml';

/** Merges the changes of two members to a text, line by line. Of a line that both have changed, each version is kept. */
export function mergeHtml(opened: string, mine: string, stored: string): string {
  // Editors write the same line in different ways.
  const htmlByLine = new Map<string, string>();
  const linesOf = (html: string) =>
    parseHtml(convertKavroDocHTML(html)).children.map((node) => {
      const lineHtml = DomUtils.getOuterHTML(node);
      const line = JSON.stringify(importText(lineHtml).content);
      htmlByLine.set(line, lineHtml);
      return line;
    });
  return mergeLines(linesOf(opened), linesOf(mine), linesOf(stored))
    .map((line) => htmlByLine.get(line))
    .join('');
}
