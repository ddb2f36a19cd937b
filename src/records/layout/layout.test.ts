/*
 * Checks how a form's layout is flattened into the fields of each section, and which sections and
 * fields remain visible for a record's values. The first test covers the flattening in the three
 * modes. The second calls show, which builds a layout with two sections and returns the visible
 * section slugs and the hidden field slugs as a pair.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { Mode } from '@/model/solutions/Mode';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { getVisibleSections } from './getVisibleSections';
import { normalizeStructureLayout } from './normalizeStructureLayout';

const emptyLayout: StructureLayout = {
  mode: Mode.fiftyFifty,
  fifty_fifty: { rows: [], sections: [] },
  seventy_thirty: { seventy: [], seventy_sections: [], thirty: [], thirty_sections: [] },
  single_column: { rows: [], sections: [] },
};

/**
 * Empty strings are free cells and are not counted as fields. A section's slug has a row to
 * itself, and the fields after it belong to it until the next section.
 */
const rows = [
  ['a', 'b'],
  ['c', ''],
  ['section__x', ''],
  ['d', 'e'],
  ['a', ''], // Placed twice by another client.
];
/**
 * A repeated field counts where it comes first, so a stays outside of sections and is not added to
 * section__x again.
 */
const inRows = { no_section: ['a', 'b', 'c'], section__x: ['d', 'e'] };

// Single-column mode is read from the paired rows too; its own rows are empty here. With two
// columns the narrow one comes first, so p has no section, q precedes the first section of the
// wide column, and r follows section__s.
test.each([
  [Mode.fiftyFifty, inRows],
  [Mode.singleColumn, inRows],
  [Mode.seventyThirty, { no_section: ['p'], section__untitled: ['q'], section__s: ['r'] }],
])('%s becomes one column', (mode, expected) => {
  const layout: StructureLayout = {
    ...emptyLayout,
    mode,
    fifty_fifty: { rows, sections: [] },
    seventy_thirty: { ...emptyLayout.seventy_thirty, thirty: ['p'], seventy: ['q', 'section__s', 'r'] },
  };
  const sections = normalizeStructureLayout(layout);
  expect(Object.fromEntries(sections)).toEqual(expected);
  // Comparing objects ignores the order of their keys, so the display order of the sections needs
  // a check of its own.
  expect([...sections.keys()]).toEqual(Object.keys(expected));
});

/**
 * None of these fields is required, so the rule that hides required fields without a visible place
 * adds nothing to the results.
 */
const textFields = ['kind', 'a', 'b'].map((slug): FieldModel => ({
  slug,
  label: slug,
  field_type: FieldType.textfield,
  params: {},
}));
const when = (field: string, comparison: Comparisons, value: string): FilterConditionModel => ({
  field,
  comparison,
  value,
});
/**
 * Without conditions the group is present but empty, which leaves the section visible. In the last
 * case below, hidden: true alone decides.
 */
const section = (slug: string, ...conditions: FilterConditionModel[]): LayoutSection => ({
  slug,
  title: slug,
  visibility_conditions: { operator: Operator.And, conditions },
});

/** "kind" is outside of sections; field a is in the first section, field b in the second. */
function show(sections: LayoutSection[], values: object, options: Partial<StructureLayout> = {}) {
  const layout: StructureLayout = {
    ...emptyLayout,
    fifty_fifty: {
      rows: [
        ['kind', ''],
        ['section__1', ''],
        ['a', ''],
        ['section__2', ''],
        ['b', ''],
      ],
      sections,
    },
    ...options,
  };
  const context = { applicationId: 'a1', structure: textFields, stores: {} };
  const visible = getVisibleSections(layout, { id: 'r1', application_id: 'a1', ...values }, context);
  // A set keeps the order of insertion, so hidden fields are expected in the order in which they
  // were hidden: those named by the layout first, then those of each invisible section.
  return [visible.normalizedSections.map(({ slug }) => slug), [...visible.hiddenFields]];
}

const isShop = when('kind', Comparisons.is, 'shop');
const whenA = when('a', Comparisons.is, 'x');

// In the fourth case, "home" hides section__1 and with it field a. The second section asks for a,
// so it disappears as well and b is hidden, although the value "x" would match. In the fifth case
// the option lets the value count, and section__2 stays.
test.each([
  ['a condition is met', [section('section__1', isShop)], { kind: 'shop' }, {}, [['section__1'], []]],
  ['it is not', [section('section__1', isShop)], { kind: 'home' }, {}, [[], ['a']]],
  ['an empty value is judged, not passed', [section('section__1', isShop)], {}, {}, [[], ['a']]],
  [
    'a hidden field hides the section that asks for it',
    [section('section__1', isShop), section('section__2', whenA)],
    { kind: 'home', a: 'x' },
    {},
    [[], ['a', 'b']],
  ],
  [
    'unless hidden fields count in conditions',
    [section('section__1', isShop), section('section__2', whenA)],
    { kind: 'home', a: 'x' },
    { hidden_fields_in_conditions: true },
    [['section__2'], ['a']],
  ],
  [
    'a section marked hidden stays so',
    [{ ...section('section__1'), hidden: true }],
    {},
    { hidden_fields: ['kind'] },
    [[], ['kind', 'a']],
  ],
])('visible sections: %s', (_name, sections, values, options, expected) => {
  expect(show(sections, values, options)).toEqual(expected);
});
