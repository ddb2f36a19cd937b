import { createContext, useContext } from 'react';
import type { Animated, ViewStyle } from 'react-native';
import type { RowSizeEnum } from '@/fields/layoutSizes';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';

export interface GridColumn {
  field: FieldModel;
  /** Its place among all columns; the first one has the record titles. */
  position: number;
  /** The distance from the left edge of the first column. */
  left: number;
  width: number;
  /** The style of its cells. */
  style: ViewStyle;
}

/** What all rows of a grid share. When it changes, every row re-renders. */
export interface GridContextValue {
  reportId: string;
  structure: FieldModel[];
  /** The visible columns and some around them. The title is not a column; it is drawn above the values. */
  columns: readonly GridColumn[];
  /** With the titles, and with those out of sight. */
  columnCount: number;
  /** Updates the visible columns for a horizontal scroll position; without one, for rows yet to be shown. */
  showColumnsAt: (offset?: number) => void;
  rowSize: RowSizeEnum;
  /** Without the gap between rows. */
  rowHeight: number;
  /** Multiply fixed heights by it. */
  fontScale: number;
  /** The width of the whole grid. */
  width: number;
  /** The width of its visible part. */
  viewWidth: number;
  scrollX: Animated.Value;
  /** Undefined where records cannot be opened. */
  openRecord?: (record: RecordModel) => void;
}

export const GridContext = createContext<GridContextValue | null>(null);

export function useGrid(): GridContextValue {
  const grid = useContext(GridContext);
  if (!grid) throw new Error('A part of the grid is drawn outside of it');
  return grid;
}
