import {
  type ColumnDef,
  createTable,
  getCoreRowModel,
  getFilteredRowModel,
  getGroupedRowModel,
  getSortedRowModel,
  type TableState,
} from '@tanstack/table-core';
import { compareStatuses, compareTitles } from './handWritten';
import type { BenchRecord } from './records';

const columns: ColumnDef<BenchRecord>[] = [
  {
    accessorKey: 'title',
    // The library's own text comparison is much slower and gives another order.
    sortingFn: (a, b) => compareTitles(a.getValue('title'), b.getValue('title')),
  },
  { accessorKey: 'summary' },
  // Without this the library would sum up the amounts of each group, which the others don't.
  { accessorKey: 'amount', filterFn: 'inNumberRange', sortingFn: 'basic', aggregationFn: () => 0 },
  {
    id: 'status',
    accessorFn: (record) => record.status.value,
    filterFn: (row, id, excluded) => row.getValue(id) !== excluded,
  },
  { accessorKey: 'region' },
];

/** The same report in a general table library, with the same text comparison. */
export function createReportTable(data: BenchRecord[]) {
  const settings: Partial<TableState> = {
    columnFilters: [
      { id: 'status', value: 'backlog' },
      { id: 'amount', value: [100, Infinity] },
    ],
    sorting: [
      { id: 'title', desc: false },
      { id: 'amount', desc: true },
    ],
    grouping: ['status'],
  };
  const table = createTable<BenchRecord>({
    data,
    columns,
    state: {},
    onStateChange: () => {},
    renderFallbackValue: null,
    globalFilterFn: 'includesString',
    getCoreRowModel: getCoreRowModel(),
    getFilteredRowModel: getFilteredRowModel(),
    getGroupedRowModel: getGroupedRowModel(),
    getSortedRowModel: getSortedRowModel(),
  });
  /** Returns the groups of the matching records. */
  return (globalFilter: string | undefined) => {
    const state = { ...table.initialState, ...settings, globalFilter };
    table.setOptions((options) => ({ ...options, state }));
    const { rows } = table.getSortedRowModel();
    return rows.toSorted((a, b) => compareStatuses(a.getValue('status'), b.getValue('status')));
  };
}
