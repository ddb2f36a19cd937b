import { addFormat, type Format, plainFormat, wrap } from './pastedFormat.ts';
import { readData } from './source.ts';

const list = (names: string) => new Set(names.split(' '));
const blocks = list(
  'address article aside blockquote caption center dd details dialog div dl dt fieldset figcaption figure footer form ' +
    'h1 h2 h3 h4 h5 h6 header hr legend li main menu nav ol p pre section summary table tbody td tfoot th thead tr ul',
);
/** They hold lines, in this editor too. */
const holders = list('blockquote li ol ul');
const unread = list(
  'button head iframe img input link meta noscript object script select style svg template textarea title',
);

const isBlock = (node: Node | null) => node instanceof Element && blocks.has(node.localName);

interface Options {
  /** HTML has no tabs, and blocks of code would be lines with marks there. */
  isHtml: boolean;
}

/** Browsers show a tab as one blank. */
export const showTabs = (text: string): string => text.replaceAll('\t', '    ');

/** Writes an element as lines into another one, and begins a new line wherever a browser would. */
class LineWriter {
  private line: HTMLElement | undefined;
  private target: HTMLElement;
  private options: Options;

  constructor(target: HTMLElement, options: Options) {
    this.target = target;
    this.options = options;
  }

  /** Whether the element is a part of this editor's documents with more than other pages know. HTML cannot hold it. */
  private isOwn = (element: HTMLElement) => !this.options.isHtml && readData(element) !== undefined;

  addContent(element: Element, format: Format, lineTag = 'p') {
    for (const node of element.childNodes) {
      if (node instanceof Text) this.addText(node, format, lineTag);
      else if (node instanceof HTMLElement) this.addElement(node, format, lineTag);
    }
  }

  private addElement(element: HTMLElement, outer: Format, lineTag: string) {
    const name = element.localName;
    if (name === 'br') {
      this.breakLine(lineTag);
    } else if (element.matches('a[mention-id]') || (element.matches('.locked') && this.isOwn(element))) {
      const copy = element.cloneNode(!element.matches('.locked')) as HTMLElement;
      if (isBlock(element)) this.addBlock(copy);
      else this.write(copy, outer, lineTag);
    } else if (!unread.has(name) && element.style.display !== 'none') {
      const format = addFormat(outer, element);
      if (!isBlock(element)) this.addContent(element, format, lineTag);
      else this.addLines(element, format, lineTag);
    }
  }

  private addLines(element: HTMLElement, format: Format, lineTag: string) {
    const name = element.localName;
    const isOwn = this.isOwn(element);
    const isBox = element.matches('.box') && isOwn;
    this.line = undefined;
    if (name === 'hr') this.addBlock(document.createElement('hr'));
    else if (name === 'tr') this.addRow(element, format);
    else if (name === 'pre' && !this.options.isHtml) {
      this.addBlock(document.createElement('pre')).textContent = element.textContent;
    } else if (isBox || holders.has(name)) {
      const holder = this.addBlock(document.createElement(name));
      if (isBox) holder.className = 'box';
      if (isOwn) holder.dataset.source = element.dataset.source;
      new LineWriter(holder, this.options).addContent(element, format);
    } else {
      const before = this.target.childElementCount;
      this.addContent(element, format, /^h\d$/.test(name) ? name : lineTag);
      this.look(element, before);
    }
    this.line = undefined;
  }

  /** Lines keep their alignment, and what else this editor has written. */
  private look(element: HTMLElement, first: number) {
    const { textAlign } = element.style;
    for (const line of [...this.target.children].slice(first)) {
      if (!(line instanceof HTMLElement) || !/^(p|h\d)$/.test(line.localName)) continue;
      if (/^(center|right|justify)$/.test(textAlign)) line.style.textAlign ||= textAlign;
      if (this.isOwn(element)) line.dataset.source = element.dataset.source;
    }
  }

  /** A row is one line, unless its cells hold several: e-mails are made of tables. */
  private addRow(row: HTMLElement, format: Format) {
    const cells = [...row.children].map((cell) => {
      const lines = document.createElement('div');
      new LineWriter(lines, this.options).addContent(
        cell,
        cell instanceof HTMLElement ? addFormat(format, cell) : format,
      );
      return { lines: [...lines.children], hasBlocks: cell.querySelector([...blocks].join()) !== null };
    });
    if (cells.some(({ lines, hasBlocks }) => hasBlocks && lines.length > 1)) {
      this.target.append(...cells.flatMap(({ lines }) => lines));
      return;
    }
    if (cells.every(({ lines }) => lines.length === 0)) return;
    const line = this.addBlock(document.createElement('p'));
    for (const [index, { lines }] of cells.entries()) {
      if (index > 0) line.append(' | ');
      for (const [place, part] of lines.entries()) line.append(place > 0 ? ' ' : '', ...part.childNodes);
    }
  }

  private addText(node: Text, format: Format, lineTag: string) {
    const isBlank = /^[ \t\r\n]*$/.test(node.data);
    if (isBlank && (isBlock(node.previousSibling) || isBlock(node.nextSibling))) return;
    const lines = format.isExact ? node.data.split(/\r?\n/) : [node.data.replace(/[ \t\r\n]+/g, ' ')];
    for (const [index, text] of lines.entries()) {
      if (index > 0) this.breakLine(lineTag);
      // The blanks before a line do not show.
      const shown = (this.line || format.isExact ? text : text.replace(/^ /, '')).replaceAll('\u00a0', ' ');
      if (shown) this.write(this.options.isHtml ? showTabs(shown) : shown, format, lineTag);
    }
  }

  private write(content: Node | string, format: Format, lineTag: string) {
    this.line ??= this.addBlock(document.createElement(lineTag));
    this.line.append(wrap(content, format));
  }

  private breakLine(lineTag: string) {
    if (!this.line) this.addBlock(document.createElement(lineTag));
    this.line = undefined;
  }

  private addBlock(block: HTMLElement) {
    this.target.append(block);
    return block;
  }
}

/** Spreadsheets and e-mails format by classes. */
function applyStyles(page: Document) {
  for (const { cssRules } of page.styleSheets) {
    for (const rule of cssRules) {
      if (!(rule instanceof CSSStyleRule)) continue;
      for (const element of page.body.querySelectorAll<HTMLElement>(rule.selectorText)) {
        element.style.cssText = `${rule.style.cssText};${element.style.cssText}`;
      }
    }
  }
}

/** This editor copies blanks and empty lines as they are. Elsewhere, a browser would not show them. */
function showOwnLines({ body }: Document) {
  if (!body.querySelector('[data-pm-slice]')) return;
  for (const line of body.querySelectorAll<HTMLElement>('p, h1, h2, h3, h4, h5, h6')) {
    line.style.whiteSpace = 'pre-wrap';
    if (!line.hasChildNodes()) line.append(document.createElement('br'));
  }
}

/** Converts HTML of any page to lines, lists and quotes with the marks that this editor knows. */
export function readPasted(html: string, options: Options): string {
  const page = document.implementation.createHTMLDocument();
  page.documentElement.innerHTML = html;
  applyStyles(page);
  showOwnLines(page);
  const lines = document.createElement('div');
  new LineWriter(lines, options).addContent(page.body, plainFormat);
  for (const line of lines.querySelectorAll('p, h1, h2, h3, h4, h5, h6')) {
    if (!line.textContent?.trim() && !line.querySelector('[mention-id], .locked')) line.replaceChildren();
  }
  return lines.innerHTML;
}
