import type { Field } from '../data/types.ts';

const hiddenSlugs = ['followed_by', 'deleted_date', 'comments_count'];

/** The default layout of the record form. */
export function defaultLayout(structure: Field[]) {
  const slugs = structure
    .filter((field) => !hiddenSlugs.includes(field.slug) && field.params.hidden !== true)
    .map((field) => field.slug);
  const half = Math.ceil(slugs.length * 0.7);
  return {
    mode: 'fifty_fifty',
    fifty_fifty: { rows: pairs(slugs), sections: [] },
    seventy_thirty: {
      seventy: slugs.slice(0, half),
      thirty: slugs.slice(half),
      seventy_sections: [],
      thirty_sections: [],
    },
    single_column: { rows: slugs, sections: [] },
    hidden_fields: [],
    hidden_fields_in_conditions: false,
  };
}

type Layout = ReturnType<typeof defaultLayout>;

interface NewSection {
  title: string;
  /** The first field of the section. */
  first: string;
  collapsed?: boolean;
}

/** Groups the fields of a layout in sections. */
export function layoutWithSections(layout: object, sections: NewSection[]) {
  const { fifty_fifty, single_column, ...rest } = layout as Layout;
  const slugOf = (index: number) => `section__${index + 1}`;
  const groups: string[][] = [[]];
  for (const slug of single_column.rows) {
    const index = sections.findIndex(({ first }) => first === slug);
    if (index >= 0) groups.push([slugOf(index)]);
    groups.at(-1)?.push(slug);
  }
  const rows = groups.flatMap(([first = '', ...others], index) =>
    index === 0 ? pairs([first, ...others].filter(Boolean)) : [[first, ''], ...pairs(others)],
  );
  const stored = sections.map(({ title, collapsed = false }, index) => ({
    slug: slugOf(index),
    title,
    collapsed,
    hidden: false,
    visibility_conditions: null,
  }));
  return { ...rest, single_column, fifty_fifty: { ...fifty_fifty, rows, sections: stored } };
}

/** Adds a new field to the layout: below the field with the slug `origin`, or at the end. */
export function layoutWithField(layout: object, slug: string, origin?: string): object {
  const { fifty_fifty, seventy_thirty, single_column, ...rest } = layout as Layout;
  const add = <Row>(rows: Row[] = [], row: Row, isOrigin: (held: Row) => boolean) => {
    const index = rows.findIndex(isOrigin);
    return rows.toSpliced(index < 0 ? rows.length : index + 1, 0, row);
  };
  const addSlug = (slugs: string[]) => add(slugs, slug, (held) => held === origin);
  const rows = add(fifty_fifty?.rows, [slug, ''], (row) => origin !== undefined && row.includes(origin));
  return {
    ...rest,
    fifty_fifty: { ...fifty_fifty, rows },
    seventy_thirty: { ...seventy_thirty, seventy: addSlug(seventy_thirty?.seventy) },
    single_column: { ...single_column, rows: addSlug(single_column?.rows) },
  };
}

/** Removes a deleted field from the layout. */
export function layoutWithoutField(layout: object, slug: string): object {
  const { fifty_fifty, seventy_thirty, single_column, ...rest } = layout as Layout;
  const without = (slugs: string[] = []) => slugs.filter((item) => item !== slug);
  const rows = (fifty_fifty?.rows ?? []).map((row) => row.map((item) => (item === slug ? '' : item)));
  return {
    ...rest,
    fifty_fifty: { ...fifty_fifty, rows: rows.filter((row) => row.some(Boolean)) },
    seventy_thirty: {
      ...seventy_thirty,
      seventy: without(seventy_thirty?.seventy),
      thirty: without(seventy_thirty?.thirty),
    },
    single_column: { ...single_column, rows: without(single_column?.rows) },
  };
}

function pairs(slugs: string[]) {
  return slugs.flatMap((slug, index) => (index % 2 === 0 ? [[slug, slugs[index + 1] ?? '']] : []));
}
