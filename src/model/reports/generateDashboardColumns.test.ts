/*
 * Checks the order of the footer's rows in both layouts, with headings drawn as "# label" to tell
 * them from links.
 */
import { expect, test } from 'vitest';
import { generateDashboardColumns } from './generateDashboardColumns';

const link = (label: string, column_id?: string) => ({ label, url: `https://${label}`, column_id });
/**
 * b names no column and falls to the first; d names an unknown column, so it appears in the simple
 * layout alone.
 */
const links = [link('a', 'c2'), link('b'), link('c', 'c1'), link('d', 'gone')];
const columns = [
  { id: 'c1', label: 'One' },
  { id: 'c2', label: 'Two' },
];

test.each([
  { layout: 'simple', columns, expected: ['a', 'b', 'c', 'd'] },
  { layout: 'columns', columns, expected: ['# One', 'b', 'c', '# Two', 'a'] },
  { layout: 'columns', columns: [], expected: ['# Column 1', 'b'] },
])('the layout $layout with $columns.length columns', ({ expected, ...footer }) => {
  const rows = generateDashboardColumns({ links, ...footer });
  expect(rows.map((row) => ('columnLabel' in row ? `# ${row.columnLabel}` : row.label))).toEqual(expected);
});
