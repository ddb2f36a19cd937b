import type { Ref } from 'react';

/** What a toolbar can ask the editor for, in the order of its buttons. */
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

/** A mention was pressed, or the sign was typed that asks for one. */
export interface RichTextMessage {
  type: MessageType;
  mentionId?: string;
}

export interface RichTextHandle {
  /** An action of the toolbar, at the place of the cursor; a link needs its address. */
  run(action: RichTextAction, value?: string): void;
  /** For now only a mention, as "mention" and "result". */
  sendAction(type: 'mention', name: 'result', value: object): void;
  focus(): void;
  blur(): void;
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
  /** Read once: the editor keeps its own text from then on. */
  initialHTML: string;
  /** What the text is, for screen readers. */
  label: string;
  placeholder?: string;
  colors: RichTextColors;
  minHeight?: number;
  autoFocus?: boolean;
  /** The text is only shown; mentions still answer. Read once. */
  isReadOnly?: boolean;
  onChange: (html: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The actions in force at the cursor. */
  onActiveActions?: (actions: readonly RichTextAction[]) => void;
  /** The cursor has moved to this many points below the editor's top. */
  onCursor?: (y: number) => void;
  onMessage?: (message: RichTextMessage) => void;
  /** What was typed, where the system tells it. */
  onInput?: (event: { data: string }) => void;
  testID?: string;
}
