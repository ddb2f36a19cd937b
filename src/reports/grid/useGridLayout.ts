import { useCallback, useMemo, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { type RowSizeEnum, rowSizeHeight } from '@/fields/layoutSizes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { useOpenRecord } from '../useOpenRecord';
import type { GridColumn, GridContextValue } from './GridContext';
import { cellOffsets, COLUMN_GAP, getColumnWidth, getRowSize, GRID_GUTTER, TITLE_SLUG } from './gridGeometry';

/** The space after the last column, for the "new column" button. */
const NEW_COLUMN_ROOM = 60;
/** How far beyond the visible part columns are rendered, and after how much scrolling they are updated. */
const COLUMN_STEP = 240;

/** Memoised: changes only when every row must re-render. */
export function useGridLayout(measuredWidth: number | undefined): GridContextValue {
  const window = useWindowDimensions();
  const [scrollX] = useState(() => new Animated.Value(0));
  const { reportId, currentReport, currentApplication, isModuleMode } = useCurrentSolution();
  const { structure } = currentApplication;
  const viewWidth = measuredWidth ?? window.width;
  const fontScale = useFontScale();
  const rowSize = getRowSize(currentReport.state?.rowSizeWindow?.size, useIsTablet());
  const rowHeight = rowSizeHeight[rowSize] * fontScale;
  const allColumns = useColumns(rowSize, rowHeight, fontScale);
  const { columns, showColumnsAt } = useColumnsInSight(allColumns, viewWidth);
  const openRecord = useOpenRecord();
  const columnCount = allColumns.length + 1;
  const last = allColumns.at(-1);
  const columnsWidth = last ? last.left + last.width : 0;
  const newColumnRoom = isModuleMode ? 0 : NEW_COLUMN_ROOM;
  const width = Math.max(viewWidth, 2 * GRID_GUTTER + columnsWidth + newColumnRoom);

  return useMemo(
    () => ({
      reportId,
      structure,
      columns,
      columnCount,
      showColumnsAt,
      rowSize,
      rowHeight,
      fontScale,
      width,
      viewWidth,
      scrollX,
      openRecord,
    }),
    [
      reportId,
      structure,
      columns,
      columnCount,
      showColumnsAt,
      rowSize,
      rowHeight,
      fontScale,
      width,
      viewWidth,
      scrollX,
      openRecord,
    ],
  );
}

function useColumns(rowSize: RowSizeEnum, height: number, fontScale: number): readonly GridColumn[] {
  const { applicationListStore } = useStores();
  const { applicationId, reportId } = useCurrentSolution();
  const fields = applicationListStore.visibleItems(applicationId, reportId);
  return useMemo(() => {
    const paddingTop = 2 * cellOffsets[rowSize] * fontScale;
    let left = 0;
    return fields
      .filter((field) => field.slug !== TITLE_SLUG)
      .map((field, index) => {
        const width = getColumnWidth(field);
        // `StyleSheet.create` turns these into CSS classes, so that cells need no inline styles.
        const styles = StyleSheet.create({ style: { left, width, height, paddingTop } });
        const column = { field, position: index + 2, left, width, ...styles };
        left += width + COLUMN_GAP;
        return column;
      });
  }, [fields, rowSize, height, fontScale]);
}

/** Most columns of a wide report are off-screen on phones, and rendering them would take most of the time. */
function useColumnsInSight(all: readonly GridColumn[], viewWidth: number) {
  /** Undefined for the first rows: with the visible columns alone, they appear sooner. */
  const [step, setStep] = useState<number>();
  const showColumnsAt = useCallback(
    (offset?: number) =>
      setStep(offset === undefined ? undefined : Math.max(0, Math.floor(offset / COLUMN_STEP))),
    [],
  );
  const columns = useMemo(() => {
    const start = ((step ?? 0) - 1) * COLUMN_STEP - GRID_GUTTER;
    const end = step === undefined ? viewWidth : (step + 2) * COLUMN_STEP + viewWidth;
    return all.filter(({ left, width }) => left + width > start && left < end);
  }, [all, viewWidth, step]);
  return { columns, showColumnsAt };
}
