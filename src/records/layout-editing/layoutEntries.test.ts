/*
 * Checks that a form's layout can be turned into a flat list of entries and back, both with rows
 * and with two columns, and that recorded moves can be replayed on lists that differ from the
 * original. The layouts come from createLayout, which varies only the rows.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { Mode } from '@/model/solutions/Mode';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import {
  generateReportVisibleFields,
  getUpdatedStructureLayout,
  moveEntry,
  placeEntries,
  VIEW_DIVIDER_SLUG,
} from './layoutEntries';

const field = (slug: string, type: FieldType = FieldType.textfield): FieldModel => ({
  slug,
  label: slug,
  field_type: type,
  params: {},
});
const structure = [field('a'), field('b'), field('wide', FieldType.textareafield), field('d')];

/**
 * The wide column names section__9 while both of its section lists are empty, so that entry has no
 * title to find and gets the fallback label.
 */
function createLayout(rows: string[][]): StructureLayout {
  return {
    mode: Mode.fiftyFifty,
    fifty_fifty: { rows, sections: [{ slug: 'section__1', title: 'First' }] },
    seventy_thirty: {
      thirty: ['a'],
      thirty_sections: [],
      seventy: ['section__9', 'b'],
      seventy_sections: [],
    },
    single_column: { rows: [], sections: [] },
  };
}

// First, two half-filled rows close up into one. Next, the wide field splits its pair, and d
// cannot join it because a wide field fills its row. Last, "gone" is dropped, as the structure has
// no such field.
test.each([
  {
    rows: [
      ['a', ''],
      ['b', ''],
    ],
    saved: [['a', 'b']],
  },
  {
    rows: [
      ['a', 'wide'],
      ['d', ''],
    ],
    saved: [
      ['a', ''],
      ['wide', ''],
      ['d', ''],
    ],
  },
  {
    rows: [
      ['a', 'b'],
      ['section__1', ''],
      ['d', ''],
      ['gone', ''],
    ],
    saved: [
      ['a', 'b'],
      ['section__1', ''],
      ['d', ''],
    ],
  },
])('$rows become $saved', ({ rows, saved }) => {
  const application = { structure, structure_layout: createLayout(rows) };
  const entries = generateReportVisibleFields(application);
  expect(getUpdatedStructureLayout(entries, application).fifty_fifty.rows).toEqual(saved);
});

// The empty label belongs to the divider between the columns. Saving cuts the list there: what
// comes before it becomes the narrow column, what follows the wide one.
test('fields stay in their column', () => {
  const application = { structure, structure_layout: { ...createLayout([]), mode: Mode.seventyThirty } };
  const entries = generateReportVisibleFields(application);
  expect(entries.map(({ label }) => label)).toEqual(['a', '', 'Unknown section', 'b']);
  expect(getUpdatedStructureLayout(entries, application).seventy_thirty).toMatchObject({
    thirty: ['a'],
    seventy: ['section__9', 'b'],
  });
});

test('moves are repeated in a list that others have changed, and change nothing the second time', () => {
  const [a, b, c, d] = [field('a'), field('b'), field('c'), field('d')];
  const list = [a, b, c, d];
  const first = moveEntry(list, [], { slug: 'a', pastSlug: 'b', isDown: true });
  // The first move gives b, a, c, d and the second a, c, d, b. The places are then a at the top
  // and b behind d; c and d have none, since they were not moved themselves.
  const places = moveEntry(list, first, { slug: 'b', pastSlug: 'd', isDown: true });
  const slugsOf = (entries: FieldModel[]) => placeEntries(entries, places).map(({ slug }) => slug);
  expect(slugsOf(list)).toEqual(['a', 'c', 'd', 'b']);
  expect(slugsOf([a, c, d, b])).toEqual(['a', 'c', 'd', 'b']);
  // a goes to the top, then b behind d, wherever d is now. The new field and the swapped c and d
  // keep their own order.
  expect(slugsOf([b, field('new'), a, d, c])).toEqual(['a', 'new', 'd', 'b', 'c']);
  // Neither place applies here: a is missing, and so is d, behind which b belongs.
  expect(slugsOf([b, c])).toEqual(['b', 'c']);
  const divider = field(VIEW_DIVIDER_SLUG);
  // b stays, because following d would take it across the divider.
  expect(slugsOf([a, b, divider, c, d])).toEqual(['a', 'b', VIEW_DIVIDER_SLUG, 'c', 'd']);
});
