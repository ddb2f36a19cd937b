/*
 * Draws the toolbar's button for an action in a given tint. The line drawings become icon
 * components when the module loads and are then looked up by action name. An action without a
 * drawing falls back to text: a heading shows its level, the others share one translated word.
 */
import type { ReactNode } from 'react';
import { i18n } from '@/i18n/i18n';
import { type RichTextAction, richTextActions } from '@/platform/rich-text/RichTextEditor.types';
import { icon, line } from '../icons/icons';
import { SmallBoldFont } from '../theme/typography';

/** The actions of the toolbar, in the order of its buttons. */
export const richToolbarAction: readonly RichTextAction[] = richTextActions;

const headings: Partial<Record<RichTextAction, string>> = {
  heading1: 'H1',
  heading2: 'H2',
  heading3: 'H3',
  heading4: 'H4',
  heading5: 'H5',
  heading6: 'H6',
};

/**
 * Each key has to equal the name of its action, because it becomes the lookup key in `icons`. The
 * compiler does not check this, and an unmatched action would show the fallback text.
 */
const drawings = {
  bold: 'M7 4.5h6a3.7 3.7 0 0 1 0 7.5H7zM7 12h7a3.8 3.8 0 0 1 0 7.5H7z',
  italic: 'M10 4.5h7M7 19.5h7M14 4.5l-4 15',
  underline: 'M7 4v7a5 5 0 0 0 10 0V4M6 20.5h12',
  strikethrough:
    'M4 12h16M16.5 7.5C16 5.5 14.3 4.5 12 4.5c-2.6 0-4.5 1.3-4.5 3.5M7.5 16c.5 2.2 2.2 3.5 4.7 3.5s4.5-1.3 4.5-3.5',
  alignLeft: 'M4 6h16M4 12h10M4 18h13',
  alignCenter: 'M4 6h16M7 12h10M5.5 18h13',
  alignRight: 'M4 6h16M10 12h10M7 18h13',
  code: 'M8.5 7L3.5 12l5 5M15.5 7l5 5-5 5',
  insertLink:
    'M10 14a4 4 0 0 0 5.7 0l3.3-3.3a4 4 0 0 0-5.7-5.7L12 6.3M14 10a4 4 0 0 0-5.7 0L5 13.3A4 4 0 0 0 10.7 19l1.3-1.3',
  blockquote: 'M5 5v14M9.5 8H20M9.5 12H18M9.5 16H20',
  bulletList: 'M4.5 6.5h.01M4.5 12h.01M4.5 17.5h.01M9 6.5h11M9 12h11M9 17.5h11',
  orderedList: 'M4 4.5h1v4M4 15h2l-2 3.5h2M10 6.5h10M10 12h10M10 17.5h10',
};

/**
 * Built once, so an action keeps the same component type; if it were made during rendering, React
 * would remount the icon each time.
 */
const icons = new Map(
  Object.entries(drawings).map(([name, drawing]) => [name, icon(name, line(drawing), 20)]),
);

/** The label of a heading in the toolbar. */
export function Heading({ text, tintColor }: { text: string; tintColor: string }) {
  return <SmallBoldFont style={{ color: tintColor }}>{text}</SmallBoldFont>;
}

export function drawAction(action: RichTextAction, tintColor: string): ReactNode {
  const Icon = icons.get(action);
  // `bold` finds an icon, `heading2` has none and shows "H2". The word for the rest is translated
  // on each call, not at import, when the language might not be set yet.
  return Icon ? (
    <Icon fill={tintColor} />
  ) : (
    <Heading text={headings[action] ?? i18n.t('rich-text.normal')} tintColor={tintColor} />
  );
}
