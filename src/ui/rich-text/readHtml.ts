import { Platform, type StyleProp, type TextStyle } from 'react-native';
import { isLink } from '@/api/openLink';
import { type HtmlElement, type HtmlNode, parseHtml } from '@/platform/rich-text/parseHtml';
import { lookUp } from '@/utils/lookUp';
import { getTextColorOn } from '../theme/colors';

export interface TextRun {
  text: string;
  style: StyleProp<TextStyle>;
  /** Where a press leads. */
  link?: string;
}

/** What applies to the texts in an element. */
type Format = Omit<TextRun, 'text'>;

export interface Picture {
  address: string;
  width?: number;
  height?: number;
}

/** Styles by CSS class name. */
export type ClassStyles = Readonly<Record<string, TextStyle | undefined>>;

const bold: TextStyle = { fontWeight: '700' };
const italic: TextStyle = { fontStyle: 'italic' };
const underline: TextStyle = { textDecorationLine: 'underline' };
const struck: TextStyle = { textDecorationLine: 'line-through' };
const code: TextStyle = { fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }) };

const tagStyles: Readonly<Record<string, TextStyle | undefined>> = {
  b: bold,
  strong: bold,
  h1: bold,
  h2: bold,
  h3: bold,
  i: italic,
  em: italic,
  u: underline,
  a: underline,
  s: struck,
  del: struck,
  strike: struck,
  code,
};

const blocks = new Set('p div li ul ol tr table blockquote pre h1 h2 h3 h4 h5 h6 hr'.split(' '));
const unread = new Set(['style', 'script', 'title']);

/** Texts for the phone's editor have a `pre` also around code in the middle of a line, where it starts no new one. */
const isCode = ({ name, children: [code] }: HtmlElement) =>
  name === 'pre' && code?.type === 'tag' && code.name === 'code' && 'type' in code.attribs;

const HIGHLIGHT = '#FFE98F';
const OWN_GROUND = /background(?:-color)?:\s*(#[\da-f]{3,8}|rgba?\([\d., ]+\))/i;

/** Highlighted words keep their ground in both themes, so their colour has to suit it. */
function getHighlight({ name, attribs }: HtmlElement): TextStyle | undefined {
  if (name !== 'mark' && !attribs.class?.split(' ').includes('text-highlight')) return undefined;
  const backgroundColor = OWN_GROUND.exec(attribs.style ?? '')?.[1] ?? HIGHLIGHT;
  return { backgroundColor, color: getTextColorOn(backgroundColor) };
}

const romanDigits = [
  ['l', 50],
  ['xl', 40],
  ['x', 10],
  ['ix', 9],
  ['v', 5],
  ['iv', 4],
  ['i', 1],
] as const;

function toRoman(number: number): string {
  // A list may start at any number, and a larger one takes too many digits.
  if (number >= 90) return String(number);
  const digit = romanDigits.find(([, value]) => value <= number);
  return digit ? digit[0] + toRoman(number - digit[1]) : '';
}

function toLetters(number: number): string {
  if (number < 1) return '';
  return toLetters(Math.floor((number - 1) / 26)) + String.fromCharCode(97 + ((number - 1) % 26));
}

/** Numbered lists inside each other: 1, a, i, and again from the start. */
const numberings = [String, toLetters, toRoman];

interface List {
  isNumbered: boolean;
  /** How many lists, and how many numbered ones, contain it. */
  level: number;
  numberLevel: number;
  count: number;
}

interface ReadOptions {
  classStyles?: ClassStyles;
  mentionStyle?: TextStyle;
  hasPictures?: boolean;
}

class HtmlReader {
  readonly parts: (TextRun | Picture)[] = [];
  private readonly options: ReadOptions;
  private isAtLineStart = true;

  constructor(options: ReadOptions) {
    this.options = options;
  }

  read(nodes: readonly HtmlNode[], format: Format, list?: List) {
    for (const node of nodes) {
      if (node.type === 'text') this.addText(node.data.replaceAll(/[ \t\r\n]+/g, ' '), format);
      else if (node.type === 'tag' && !unread.has(node.name)) this.readElement(node, format, list);
    }
  }

  private readElement(element: HtmlElement, format: Format, list?: List) {
    const { name, attribs, children } = element;
    if (name === 'br') {
      this.endLine();
      return;
    }
    if (name === 'img') {
      if (this.options.hasPictures) this.addPicture(attribs);
      return;
    }
    const { classStyles, mentionStyle } = this.options;
    const isBlock = blocks.has(name) && !isCode(element);
    if (isBlock && !this.isAtLineStart) this.endLine();
    if (name === 'li') this.addListMark(list, format.style);
    const ownStyles = attribs.class
      ?.split(' ')
      .map((className) => classStyles && lookUp(classStyles, className));
    const tagStyle = attribs['mention-id'] ? mentionStyle : lookUp(tagStyles, name);
    const isList = name === 'ol' || name === 'ul';
    const { href } = attribs;
    this.read(
      children,
      {
        style: [format.style, tagStyle, getHighlight(element), ownStyles],
        link: name === 'a' && href && isLink(href) ? href : format.link,
      },
      isList ? openList(element, list) : list,
    );
    if (isBlock && !this.isAtLineStart) this.endLine();
  }

  private addText(text: string, format: Format) {
    if (!text || (this.isAtLineStart && text === ' ')) return;
    this.parts.push({ text: this.isAtLineStart ? text.replace(/^ /, '') : text, ...format });
    this.isAtLineStart = false;
  }

  private endLine() {
    if (this.parts.length > 0) this.parts.push({ text: '\n', style: null });
    this.isAtLineStart = true;
  }

  /** The text after it belongs to the same line, even if it is a paragraph of its own. */
  private addListMark(list: List | undefined, style: StyleProp<TextStyle>) {
    const { isNumbered, level, numberLevel } = list ?? { isNumbered: false, level: 0, numberLevel: 0 };
    const mark = isNumbered && list ? `${numberings[numberLevel % 3]!(++list.count)}.` : '•';
    this.parts.push({ text: `${'\u2003'.repeat(level)}${mark}  `, style });
  }

  private addPicture({ src = '', width, height }: HtmlElement['attribs']) {
    const size = { width: Number.parseInt(width ?? '', 10), height: Number.parseInt(height ?? '', 10) };
    this.parts.push({
      address: src,
      ...(size.width > 0 && { width: size.width }),
      ...(size.height > 0 && { height: size.height }),
    });
    this.isAtLineStart = true;
  }
}

function openList({ name, attribs }: HtmlElement, outer?: List): List {
  const isNumbered = name === 'ol';
  return {
    isNumbered,
    level: outer ? outer.level + 1 : 0,
    numberLevel: (outer?.numberLevel ?? -1) + (isNumbered ? 1 : 0),
    count: (Number.parseInt(attribs.start ?? '', 10) || 1) - 1,
  };
}

const isLineEnd = (part: TextRun | Picture | undefined) => part && 'text' in part && part.text === '\n';

/** Reads untrusted HTML as texts with styles and, if wanted, pictures. */
export function readHtml(html: string, options: ReadOptions = {}): (TextRun | Picture)[] {
  const reader = new HtmlReader(options);
  reader.read(parseHtml(html).children, { style: null });
  const { parts } = reader;
  while (isLineEnd(parts.at(-1))) parts.pop();
  return parts;
}
