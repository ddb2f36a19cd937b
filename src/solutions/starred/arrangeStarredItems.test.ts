import { expect, test } from 'vitest';
import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { arrangeStarredItems } from './arrangeStarredItems';

const item = (label: string, isPinned = false) => ({ label, isPinned }) as StarredItemModel;
const items = [item('Zoo', true), item('Beta'), item('alpha'), item('Alpha'), item('Bees', true)];

test.each([
  { query: '', pinned: ['Zoo', 'Bees'], others: ['alpha', 'Alpha', 'Beta'] },
  { query: 'BE', pinned: ['Bees'], others: ['Beta'] },
  { query: 'none', pinned: [], others: [] },
])('the query "$query"', ({ query, pinned, others }) => {
  const arranged = arrangeStarredItems(items, query);
  expect(arranged.pinned.map(({ label }) => label)).toEqual(pinned);
  expect(arranged.others.map(({ label }) => label)).toEqual(others);
});
