/*
 * Checks which tags a record is offered, and in which order, when names repeat or a tag belongs to
 * another solution.
 */
import { expect, test } from 'vitest';
import { getOfferedTags } from './getOfferedTags';

/**
 * Two tags share the label "Rush", so the cases compare ids to tell which of them was kept.
 */
const tags = [
  { id: 'rush', label: 'Rush', solution: '' },
  { id: 'print', label: 'Print', solution: '' },
  { id: 'rush copy', label: 'Rush', solution: '' },
  { id: 'private', label: 'Private', solution: 's1' },
].map((tag) => ({ ...tag, records: [] }));

test.each([
  { chosen: [], offered: ['print', 'rush'] },
  { chosen: ['rush copy'], offered: ['print', 'rush copy'] },
  { chosen: ['rush', 'rush copy'], offered: ['print', 'rush', 'rush copy'] },
  { chosen: [], listed: ['rush copy'], offered: ['print', 'rush copy'] },
  { chosen: ['rush'], listed: ['rush copy'], offered: ['print', 'rush'] },
  // The field was private before, or its table was in another solution.
  { chosen: ['private'], offered: ['print', 'private', 'rush'] },
  { chosen: [], listed: ['private'], offered: ['print', 'private', 'rush'] },
])('a record with the tags $chosen is offered $offered', ({ offered, ...known }) => {
  // Cases without a listed entry use the default, an empty list. The expected order is by label.
  expect(getOfferedTags(tags, { solution: '', ...known }).map(({ id }) => id)).toEqual(offered);
});
