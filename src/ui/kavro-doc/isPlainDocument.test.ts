import { expect, test } from 'vitest';
import { isPlainDocument } from './documentContent';

const text = { type: 'text', text: 'a' };
const paragraph = { type: 'paragraph', attrs: { textAlign: 'left', size: 'medium' }, content: [text] };
const link = { ...text, marks: [{ type: 'link', attrs: { href: 'https://example.com' } }] };
const mention = (prefix: string) => ({ type: 'mention', attrs: { id: 'm1', title: 'Ada', prefix } });

test.each([
  { holds: 'a list', block: { type: 'bullet_list', content: [{ type: 'list_item', content: [paragraph] }] } },
  { holds: 'bold text', block: { ...paragraph, content: [{ ...text, marks: [{ type: 'strong' }] }] } },
  { holds: 'a member', block: { ...paragraph, content: [mention('@')] } },
  { holds: 'a record', block: { ...paragraph, content: [mention('#')] }, needsPage: true },
  { holds: 'a link', block: { ...paragraph, content: [link] }, needsPage: true },
  { holds: 'small text', block: { ...paragraph, attrs: { size: 'small' } }, needsPage: true },
  {
    holds: 'a list that begins with 3',
    block: {
      type: 'ordered_list',
      attrs: { order: 3 },
      content: [{ type: 'list_item', content: [paragraph] }],
    },
    needsPage: true,
  },
  { holds: 'a table', block: { type: 'table', content: [] }, needsPage: true },
  { holds: 'something new', block: { type: 'video' }, needsPage: true },
])('a document with $holds', ({ block, needsPage = false }) => {
  expect(isPlainDocument({ type: 'doc', content: [paragraph, block] })).toBe(!needsPage);
});
