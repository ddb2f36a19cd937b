import type { Ref } from 'react';

/** The commands of the toolbar, in the order of its buttons. */
export const richTextActions = [
  'bold',
  'italic',
  'underline',
  'strikethrough',
  'alignLeft',
  'alignCenter',
  'alignRight',
  'code',
  'insertLink',
  'blockquote',
  'bulletList',
  'orderedList',
  'heading1',
  'heading2',
  'heading3',
  'heading4',
  'heading5',
  'heading6',
  'paragraph',
] as const;
export type RichTextAction = (typeof richTextActions)[number];

export const MessageType = { mentionSelect: 'MENTION_SELECT', useMention: 'USE_MENTION' } as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

/** A mention was pressed, or "@" was typed to add one. */
export interface RichTextMessage {
  type: MessageType;
  mentionId?: string;
}

export interface RichTextHandle {
  /** Runs a toolbar command at the cursor; a link needs its URL. */
  run(action: RichTextAction, value?: string): void;
  /** For now only a mention, as "mention" and "result". */
  sendAction(type: 'mention', name: 'result', value: object): void;
  focus(): void;
}

export interface RichTextColors {
  isLight: boolean;
  text: string;
  placeholder: string;
  link: string;
  code: string;
}

export interface RichTextEditorProps {
  ref?: Ref<RichTextHandle>;
  /** Read only at mount: the editor keeps its own text from then on. */
  initialHTML: string;
  /** Accessibility label. */
  label: string;
  placeholder?: string;
  colors: RichTextColors;
  /** CSS with the `@font-face` rules of "Inter"; without them the system font is used. */
  fonts: string;
  minHeight?: number;
  autoFocus?: boolean;
  /** The text cannot be edited, but mentions and links can be pressed. Read only at mount. */
  isReadOnly?: boolean;
  onChange: (html: string) => void;
  /** Enter was pressed outside of a list. Without it, that key begins a new line, as it does with Shift. */
  onSubmit?: () => void;
  /** The commands active at the cursor, such as "bold". */
  onActiveActions?: (actions: readonly RichTextAction[]) => void;
  /** The cursor's distance from the top of the editor. */
  onCursor?: (y: number) => void;
  onMessage?: (message: RichTextMessage) => void;
  /** A link was pressed in a read-only text. */
  onLinkPress?: (address: string) => void;
  /** The last typed text, where the system provides it. */
  onInput?: (event: { data: string }) => void;
  testID?: string;
}
