/*
 * Flattens the footer's links and columns into one list of rows, so that headings and links can be
 * rendered in sequence.
 */
import type { DashboardColumn, DashboardLink } from './DashboardModel';

export interface DashboardColumnHeading {
  id: string;
  columnLabel: string;
}

const defaultColumn: DashboardColumn = { id: 'DEFAULT_COLUMN_ID', label: 'Column 1' };

/** The rows of the footer's link list: each column's heading, followed by its links. */
export function generateDashboardColumns(footer: {
  links?: DashboardLink[];
  columns?: DashboardColumn[];
  layout?: string;
}): (DashboardColumnHeading | DashboardLink)[] {
  const { links = [], columns = [], layout = '' } = footer;
  if (!links.length) return [];
  if (layout === 'simple') return links;
  const shown = columns.length ? columns : [defaultColumn];
  // Links without a column_id go to the first column. One whose column_id matches no shown column
  // is left out.
  return shown.flatMap(({ id, label }, index) => [
    { id, columnLabel: label },
    ...links.filter((link) => (link.column_id ? link.column_id === id : index === 0)),
  ]);
}
