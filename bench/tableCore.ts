import {
  type ColumnDef,
  createTable,
  getCoreRowModel,
  getFilteredRowModel,
  getGroupedRowModel,
  getSortedRowModel,
  type TableState,
} from '@tanstack/table-core';
import type { BenchRecord } from './records';

const columns: ColumnDef<BenchRecord>[] = [
  { accessorKey: 'title' },
  { accessorKey: 'summary' },
  { accessorKey: 'amount', filterFn: 'inNumberRange' },
  {
    id: 'status',
    accessorFn: (record) => record.status.value,
    filterFn: (row, id, excluded) => row.getValue(id) !== excluded,
  },
  { accessorKey: 'region' },
];

/** The same report in a general table library, with the comparisons that it chooses itself. */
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
  /** Gives the groups of the records found. */
  return (globalFilter: string | undefined) => {
    const state = { ...table.initialState, ...settings, globalFilter };
    table.setOptions((options) => ({ ...options, state }));
    return table.getSortedRowModel().rows;
  };
}
