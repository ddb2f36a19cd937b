import { DomHandler, Parser } from 'htmlparser2';
import { replaceTags } from './replaceTags';

/** No text that a person writes is deeper, and reading one with thousands of levels would stop the app. */
const MOST_LEVELS = 100;

class TooDeep extends Error {}

class LevelLimit extends DomHandler {
  override onopentag(...tag: Parameters<DomHandler['onopentag']>) {
    if (this.tagStack.length > MOST_LEVELS) throw new TooDeep();
    super.onopentag(...tag);
  }
}

function parse(html: string) {
  const handler = new LevelLimit();
  new Parser(handler).end(html);
  return handler.root;
}

export type HtmlNode = ReturnType<typeof parse>['children'][number];
export type HtmlElement = Extract<HtmlNode, { attribs: object }>;

/** Parses HTML that members wrote. Of a text with too many levels only the words are left. */
export function parseHtml(html: string) {
  try {
    return parse(html);
  } catch (error) {
    if (!(error instanceof TooDeep)) throw error;
    return parse(replaceTags(html, ' ').replaceAll('<', '&lt;'));
  }
}
