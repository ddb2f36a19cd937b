import { cloneElement, type ReactElement, type ReactNode } from 'react';
import { insertValues, type TextValues } from './translate';

interface Props {
  /** A translated text whose parts may be wrapped in tags such as "<bold>" and "</bold>". */
  text: string;
  values?: TextValues;
  parent: ReactElement<{ children?: ReactNode }>;
  components: Record<string, ReactElement<{ children?: ReactNode }>>;
}

const TAG_PAIR = /<(\w+)>(.*?)<\/\1>/gs;

/** Renders each tagged part inside the element given for its tag. */
export function Trans({ text, values = {}, parent, components }: Props) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(TAG_PAIR)) {
    const [whole, tag, content] = match;
    const element = components[tag!];
    if (!element) continue;
    parts.push(insertValues(text.slice(end, match.index), values));
    parts.push(cloneElement(element, { key: match.index }, insertValues(content!, values)));
    end = match.index + whole.length;
  }
  parts.push(insertValues(text.slice(end), values));
  return cloneElement(parent, undefined, ...parts);
}
