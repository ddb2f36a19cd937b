/*
 * Checks moving, deleting and updating sections, and finding their neighbours, on one layout in
 * two modes. The edits return new layouts, so the tests can share the fixtures and chain results.
 */
import { expect, test } from 'vitest';
import { Mode } from '@/model/solutions/Mode';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { deleteSection, getSectionNeighbours, moveSection, updateSection } from './sectionEditing';

const section = (slug: string) => ({ slug, title: slug });
/**
 * Both the rows and the columns are filled, so the same data serves either mode. section__3 occurs
 * only in the columns.
 */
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
/**
 * Joins the cells of each row, then the rows, so that a layout compares as one string. The fixture
 * reads "a section__1 bc section__2 d".
 */
const rowsOf = (changed: StructureLayout) => changed.fifty_fifty.rows.map((row) => row.join('')).join(' ');

test('a section moves with its fields, in either direction, and only once', () => {
  const moved = 'a section__2 d section__1 bc';
  const up = moveSection('section__2', 'section__1', false, layout);
  expect(rowsOf(up)).toBe(moved);
  // Applies the same move to its own result, where section__2 is above already, so nothing may
  // change.
  expect(rowsOf(moveSection('section__2', 'section__1', false, up))).toBe(moved);
  expect(rowsOf(moveSection('section__1', 'section__2', true, layout))).toBe(moved);
  // The section to pass is missing, which leaves the order as it was.
  expect(rowsOf(moveSection('section__2', 'gone', true, layout))).toBe(rowsOf(layout));
  expect(moveSection('section__3', 'section__2', false, columns).seventy_thirty).toMatchObject({
    seventy: ['a', 'section__1', 'b'],
    thirty: ['section__3', 'd', 'section__2', 'c'],
  });
});

// toEqual treats a property that is undefined like one that is absent, so a case leaves out the
// direction in which there is no neighbour.
test.each([
  { slug: 'section__1', of: layout, below: 'section__2' },
  { slug: 'section__2', of: layout, above: 'section__1' },
  // Sections stay within their column.
  { slug: 'section__1', of: columns },
  { slug: 'section__2', of: columns, below: 'section__3' },
])('where $slug can go in $of.mode', ({ slug, of, ...neighbours }) => {
  expect(getSectionNeighbours(slug, of)).toEqual(neighbours);
});

test('deleting a section keeps its fields, renaming one keeps its conditions', () => {
  // Only the row of section__2 goes. d now follows "bc" and thereby belongs to section__1.
  expect(rowsOf(deleteSection('section__2', layout))).toBe('a section__1 bc d');
  expect(deleteSection('section__3', columns).seventy_thirty.thirty).toEqual(['section__2', 'c', 'd']);
  const hidden = { ...section('section__1'), hidden: true };
  const stored = { ...layout, fifty_fifty: { ...layout.fifty_fifty, sections: [hidden] } };
  const renamed = updateSection('section__1', { title: 'New', collapsed: true }, stored);
  expect(renamed.fifty_fifty.sections).toEqual([{ ...hidden, title: 'New', collapsed: true }]);
  const { thirty_sections } = updateSection('section__3', { title: 'Right' }, columns).seventy_thirty;
  expect(thirty_sections.map(({ title }) => title)).toEqual(['section__2', 'Right']);
});
