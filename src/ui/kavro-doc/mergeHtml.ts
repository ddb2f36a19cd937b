import { joinHtml, splitHtml } from '@/fields/mergeTexts';
import { mergeLines } from '@/utils/mergeLines';
import { importText } from './importText';
import { convertKavroDocHTML } from './mobileHtml';

/** Merges the changes of two members to a text, line by line. Of a line that both have changed, each version is kept. */
export function mergeHtml(opened: string, mine: string, stored: string): string {
  // Editors write the same line in different ways.
  const htmlByLine = new Map<string, string>();
  const linesOf = (html: string) =>
    splitHtml(convertKavroDocHTML(html)).map((lineHtml) => {
      const line = JSON.stringify(importText(lineHtml).content);
      htmlByLine.set(line, lineHtml);
      return line;
    });
  const merged = mergeLines(linesOf(opened), linesOf(mine), linesOf(stored));
  return joinHtml(merged.map((line) => htmlByLine.get(line) ?? ''));
}
