import { expect, test } from 'vitest';
import { Mode } from '@/model/solutions/Mode';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { deleteSection, getSectionMoveOptions, moveSection, updateSection } from './sectionEditing';

const section = (slug: string) => ({ slug, title: slug });
const layout: StructureLayout = {
  mode: Mode.fiftyFifty,
  fifty_fifty: {
    rows: [
      ['a', ''],
      ['section__1', ''],
      ['b', 'c'],
      ['section__2', ''],
      ['d', ''],
    ],
    sections: [section('section__1'), section('section__2')],
  },
  seventy_thirty: {
    seventy: ['a', 'section__1', 'b'],
    seventy_sections: [section('section__1')],
    thirty: ['section__2', 'c', 'section__3', 'd'],
    thirty_sections: [section('section__2'), section('section__3')],
  },
  single_column: { rows: [], sections: [] },
};
const columns: StructureLayout = { ...layout, mode: Mode.seventyThirty };
const rowsOf = (changed: StructureLayout) => changed.fifty_fifty.rows.map((row) => row.join('')).join(' ');

test('a section moves with its fields, in either direction', () => {
  const moved = 'a section__2 d section__1 bc';
  expect(rowsOf(moveSection('up', 'section__2', layout))).toBe(moved);
  expect(rowsOf(moveSection('down', 'section__1', layout))).toBe(moved);
  expect(rowsOf(moveSection('down', 'section__2', layout))).toBe(rowsOf(layout));
  expect(moveSection('up', 'section__3', columns).seventy_thirty).toMatchObject({
    seventy: ['a', 'section__1', 'b'],
    thirty: ['section__3', 'd', 'section__2', 'c'],
  });
});

test.each([
  { slug: 'section__1', of: layout, canMoveUp: false, canMoveDown: true },
  { slug: 'section__2', of: layout, canMoveUp: true, canMoveDown: false },
  // Sections stay within their column.
  { slug: 'section__1', of: columns, canMoveUp: false, canMoveDown: false },
  { slug: 'section__2', of: columns, canMoveUp: false, canMoveDown: true },
])('where $slug can go in $of.mode', ({ slug, of, ...options }) => {
  expect(getSectionMoveOptions(slug, of)).toEqual(options);
});

test('deleting a section keeps its fields, renaming one keeps its conditions', () => {
  expect(rowsOf(deleteSection('section__2', layout))).toBe('a section__1 bc d');
  expect(deleteSection('section__3', columns).seventy_thirty.thirty).toEqual(['section__2', 'c', 'd']);
  const hidden = { ...section('section__1'), hidden: true };
  const stored = { ...layout, fifty_fifty: { ...layout.fifty_fifty, sections: [hidden] } };
  const renamed = updateSection('section__1', { title: 'New', collapsed: true }, stored);
  expect(renamed.fifty_fifty.sections).toEqual([{ ...hidden, title: 'New', collapsed: true }]);
});
