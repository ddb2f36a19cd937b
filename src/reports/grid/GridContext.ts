import { createContext, useContext } from 'react';
import type { Animated, ViewStyle } from 'react-native';
import type { RowSizeEnum } from '@/fields/layoutSizes';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';

export interface GridColumn {
  field: FieldModel;
  /** How far the column begins behind the first one. */
  left: number;
  width: number;
  /** Of its cells. */
  style: ViewStyle;
}

/** What all rows of a grid have in common. When it changes, all are drawn again. */
export interface GridContextValue {
  reportId: string;
  structure: FieldModel[];
  /** The columns in sight and some around them. The title is none: it stands above the values. */
  columns: readonly GridColumn[];
  /** Told how far the grid is scrolled sideways. */
  showColumnsAt: (offset: number) => void;
  rowSize: RowSizeEnum;
  /** Without the gap to the next row. */
  rowHeight: number;
  /** Of the whole grid. */
  width: number;
  /** Of what can be seen of it. */
  viewWidth: number;
  scrollX: Animated.Value;
  /** Absent where records cannot be opened. */
  openRecord?: (record: RecordModel) => void;
}

export const GridContext = createContext<GridContextValue | null>(null);

export function useGrid(): GridContextValue {
  const grid = useContext(GridContext);
  if (!grid) throw new Error('A part of the grid is drawn outside of it');
  return grid;
}
