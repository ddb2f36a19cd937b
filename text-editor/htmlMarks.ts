import type { Mark, MarkType } from 'prosemirror-model';
import { schema } from './schema.ts';
import type { HtmlElement, MarkSource, Tag } from './source.ts';
import { writeTag } from './writeElement.ts';

const { marks } = schema;

/** The tags that the app writes come first. */
const known: [MarkType, string[]][] = [
  [marks.strong, ['b', 'strong']],
  [marks.em, ['i', 'em']],
  [marks.underline, ['u']],
  [marks.strikethrough, ['strike', 's']],
  [marks.code, ['code']],
];
const tagsByMark = new Map(known.map(([mark, [tag]]) => [mark, tag!]));
const marksByTag = new Map(known.flatMap(([mark, tags]) => tags.map((tag) => [tag, mark] as const)));

/** How deep the element of a mark was: the editor sorts marks in its own way. */
const depths = new WeakMap<Mark, number>();

/** The platform writes code in this way, also in the middle of a line. */
export function findCode({ tag, content: [inner, ...others] }: HtmlElement): HtmlElement | undefined {
  const isCode = tag === 'pre' && others.length === 0 && typeof inner === 'object' && inner.tag === 'code';
  return isCode ? inner : undefined;
}

function readMark(element: HtmlElement): Mark {
  const code = findCode(element);
  const tags = [element, ...(code ? [code] : [])].map(({ tag, attributes }) => ({ tag, attributes }));
  const source: MarkSource = { tags };
  const { tag, attributes } = element;
  const type = code ? marks.code : marksByTag.get(tag);
  if (type) {
    const isUsual = tag === tagsByMark.get(type) && Object.keys(attributes).length === 0;
    return type.create({ source: isUsual ? null : source });
  }
  if (tag === 'a' && attributes.href) return marks.link.create({ href: attributes.href, source });
  return marks.other.create({ source });
}

/** The marks of the texts in an element that stands in texts with these marks. */
export function addMark(set: readonly Mark[], element: HtmlElement): readonly Mark[] {
  const mark = readMark(element);
  depths.set(mark, set.length);
  return mark.addToSet(set);
}

function tagsOf(mark: Mark): Tag[] {
  const { tags } = (mark.attrs.source as MarkSource | null) ?? {};
  if (tags) return tags;
  if (mark.type === marks.link) return [{ tag: 'a', attributes: { href: mark.attrs.href } }];
  const tag = tagsByMark.get(mark.type);
  return tag ? [{ tag, attributes: {} }] : [];
}

const depthOf = (mark: Mark) => depths.get(mark) ?? Infinity;

/** Writes texts with their marks; marks that several of them share are written once. */
export function writeMarked(texts: readonly { marks: readonly Mark[]; html: string }[]): string {
  let open: Mark[] = [];
  let html = '';
  for (const text of [...texts, { marks: [], html: '' }]) {
    const wanted = [...text.marks].sort((a, b) => (depthOf(a) === depthOf(b) ? 0 : depthOf(a) - depthOf(b)));
    // A mark that goes on stays open, also when others end.
    const kept = open.findIndex((mark) => !mark.isInSet(wanted));
    const closed = kept === -1 ? [] : open.slice(kept);
    for (const mark of closed.reverse())
      html += tagsOf(mark)
        .map(({ tag }) => `</${tag}>`)
        .reverse()
        .join('');
    open = open.slice(0, open.length - closed.length);
    for (const mark of wanted) {
      if (mark.isInSet(open)) continue;
      html += tagsOf(mark).map(writeTag).join('');
      open.push(mark);
    }
    html += text.html;
  }
  return html;
}
