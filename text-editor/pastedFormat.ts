import { readData } from './source.ts';

/** How a pasted text looks. */
export interface Format {
  /** The tags of its marks. */
  marks: ReadonlySet<string>;
  link?: string;
  /** Marks of this editor's own documents that it does not know. */
  others: readonly HTMLElement[];
  /** Whether all blanks and line feeds show. */
  isExact: boolean;
}

export const plainFormat: Format = { marks: new Set(), others: [], isExact: false };

const marksByTag = new Map([
  ['b', 'strong'],
  ['strong', 'strong'],
  ['i', 'em'],
  ['em', 'em'],
  ['u', 'u'],
  ['s', 's'],
  ['del', 's'],
  ['strike', 's'],
  ['code', 'code'],
]);

/** The marks that a style gives or takes. Text processors wrap all that they copy in a "b" of normal weight. */
function readStyle({
  fontWeight,
  fontStyle,
  textDecoration,
}: CSSStyleDeclaration): [mark: string, isOn: boolean][] {
  return [
    ...(fontWeight ? [['strong', /^(bold|bolder|[6-9]00)$/.test(fontWeight)] as [string, boolean]] : []),
    ...(fontStyle ? [['em', /^(italic|oblique)/.test(fontStyle)] as [string, boolean]] : []),
    ...(textDecoration.includes('underline') ? [['u', true] as [string, boolean]] : []),
    ...(textDecoration.includes('line-through') ? [['s', true] as [string, boolean]] : []),
  ];
}

/** The format of the texts in an element. */
export function addFormat(format: Format, element: HTMLElement): Format {
  const { localName, style } = element;
  const marks = new Set(format.marks);
  const mark = marksByTag.get(localName);
  if (mark) marks.add(mark);
  for (const [styled, isOn] of readStyle(style)) marks[isOn ? 'add' : 'delete'](styled);
  const href = element.getAttribute('href') ?? '';
  const isLink = localName === 'a' && /^(https?|mailto|tel):/i.test(href);
  const [, spaces] = /white-space(?:-collapse)?:\s*([a-z-]+)/.exec(element.getAttribute('style') ?? '') ?? [];
  return {
    marks,
    link: isLink ? href : format.link,
    others: element.matches('span.mark') && readData(element) ? [...format.others, element] : format.others,
    isExact: spaces ? /^(pre|break)/.test(spaces) : format.isExact || localName === 'pre',
  };
}

export function wrap(content: Node | string, { marks, link, others }: Format): Node | string {
  let wrapped = content;
  const wrapIn = (element: HTMLElement) => {
    element.append(wrapped);
    wrapped = element;
  };
  for (const mark of marks) wrapIn(document.createElement(mark));
  for (const other of others) wrapIn(other.cloneNode() as HTMLElement);
  if (link) wrapIn(Object.assign(document.createElement('a'), { href: link }));
  return wrapped;
}
