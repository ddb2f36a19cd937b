export const ContentType = {
  Doc: 'doc',
  Paragraph: 'paragraph',
  Text: 'text',
  Heading: 'heading',
  ListItem: 'list_item',
  OrderedList: 'ordered_list',
  BulletList: 'bullet_list',
  Mention: 'mention',
} as const;

export type ContentType = (typeof ContentType)[keyof typeof ContentType];
