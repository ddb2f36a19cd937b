/** The node types of a rich-text document. */
export const ContentType = {
  Doc: 'doc',
  Paragraph: 'paragraph',
  Text: 'text',
  Heading: 'heading',
  ListItem: 'list_item',
  OrderedList: 'ordered_list',
  BulletList: 'bullet_list',
  Mention: 'mention',
  Code: 'code_block',
  Blockquote: 'blockquote',
  CheckList: 'check_list',
  Image: 'image',
  Attachment: 'attachment',
  Divider: 'horizontal_rule',
  Callout: 'callout',
  TableOfContent: 'toc',
  Table: 'table',
  DatePill: 'date_pill',
  Color: 'color',
  Highlight: 'highlight',
  Link: 'link',
} as const;

export type ContentType = (typeof ContentType)[keyof typeof ContentType];

/** The marks (inline styles) of a rich-text document. */
export const MarkType = {
  Bold: 'strong',
  Italic: 'em',
  Underline: 'underline',
  Strikethrough: 'strikethrough',
  Code: 'code',
} as const;

export type MarkType = (typeof MarkType)[keyof typeof MarkType];
