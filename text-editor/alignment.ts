import type { Tag } from './source.ts';

/** The alignment that an element gives to its text, by its style, its class or an old attribute. */
export function alignmentOf({ attributes: { style = '', class: names = '', align } }: Tag): string | null {
  const [, found] = /text-align:\s*([a-z]+)/.exec(style) ?? /\balign-(left|center|right)\b/.exec(names) ?? [];
  return found ?? align ?? null;
}

/** Returns the tag with this alignment and everything else that it has. */
export function align(tag: Tag, textAlign: string | null): Tag {
  if (alignmentOf(tag) === textAlign) return tag;
  const { style = '', class: names = '', align: _, ...others } = tag.attributes;
  const styles = style.split(';').filter((part) => part.trim() && !/^\s*text-align\s*:/.test(part));
  if (textAlign) styles.push(`text-align: ${textAlign}`);
  const classes = names.replace(/\balign-(left|center|right)\b/, '').trim();
  const attributes = {
    ...(classes && { class: classes }),
    ...(styles.length > 0 && { style: `${styles.map((part) => part.trim()).join('; ')};` }),
    ...others,
  };
  return { ...tag, attributes };
}
