import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { memberOf } from '@/fields/readValue';
import { availableViewControls } from '@/report-engine/viewControls';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { openRecordForm } from '@/ui/navigation/openRecordForm';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Grid } from './Grid';
import { GridAnimatedScrollView } from './GridAnimatedScrollView';
import { GridContext, type GridContextValue } from './GridContext';
import {
  cellOffsets,
  COLUMN_GAP,
  getColumnWidth,
  getRowHeight,
  getRowSize,
  GRID_GUTTER,
  TITLE_SLUG,
} from './gridGeometry';
import { GridSkeleton } from './GridSkeleton';
import { GrouppedGrid } from './GrouppedGrid';
import { NoRecordsFound } from './NoRecordsFound';
import { NoRecordsPlaceholder } from './NoRecordsPlaceholder';
import type { RowListHandle } from './RowList';
import { useLatest } from '../useLatest';

/** Room behind the last column, where the button for a new one stands. */
const NEW_COLUMN_ROOM = 60;

const useStyles = makeStyles(({ colors, isLightTheme }) => {
  const backgroundColor = isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground;
  return {
    container: { flex: 1, minHeight: 0, backgroundColor },
    skeleton: {
      position: 'absolute',
      top: 0,
      left: 0,
      width: '100%',
      height: '100%',
      zIndex: 4,
      backgroundColor,
    },
  };
});

/** A report as rows and columns, on the solution screen and in a dashboard's widget. */
export const GridContainer = observer(function GridContainer() {
  const styles = useStyles();
  const { findRecordStore } = useStores();
  const { applicationId, reportId, currentReport, isLoading } = useCurrentSolution();
  const records = useReportRecords('grid');
  const list = useRef<RowListHandle>(null);
  const [viewWidth, setViewWidth] = useState<number>();
  const grid = useGridLayout(viewWidth);

  useEffect(() => list.current?.scrollToRow(0), [reportId]);

  const isEmpty = !isLoading && records.length === 0;
  const isGrouped =
    availableViewControls(applicationId, currentReport.state?.groupbyWindow?.group ?? []).length > 0;
  const Rows = isGrouped ? GrouppedGrid : Grid;
  return (
    <View
      testID="grid"
      onLayout={({ nativeEvent }) => setViewWidth(nativeEvent.layout.width)}
      style={styles.container}
    >
      {isEmpty && findRecordStore.getIsFindOpened(reportId) ? <NoRecordsFound /> : null}
      {isEmpty && !findRecordStore.getIsFindOpened(reportId) ? <NoRecordsPlaceholder /> : null}
      {records.length > 0 ? (
        <GridContext value={grid}>
          <GridAnimatedScrollView scrollX={grid.scrollX} reportId={reportId}>
            <Rows draggableListRef={list} recordsData={records} />
          </GridAnimatedScrollView>
        </GridContext>
      ) : null}
      {isLoading || !currentReport.id ? (
        <View style={styles.skeleton}>
          <GridSkeleton />
        </View>
      ) : null}
    </View>
  );
});

export const GridView = GridContainer;

/** Stays the same until something changes that every row shows. Call it inside `observer`. */
function useGridLayout(measuredWidth: number | undefined): GridContextValue {
  const { applicationListStore } = useStores();
  const window = useWindowDimensions();
  const [scrollX] = useState(() => new Animated.Value(0));
  const solution = useCurrentSolution();
  const { applicationId, reportId, currentReport, currentApplication, isModuleMode, widgetParams } = solution;
  const { structure } = currentApplication;
  const size = currentReport.state?.rowSizeWindow?.size;
  const viewWidth = measuredWidth ?? window.width;
  const fields = applicationListStore.visibleItems(applicationId, reportId);
  const canOpenRecord =
    !isModuleMode || memberOf(memberOf(widgetParams, 'display_options'), 'allow_open_record') === true;
  const latest = useLatest(solution);

  return useMemo(() => {
    const rowSize = getRowSize(size);
    const rowHeight = getRowHeight(size);
    const columns = fields
      .filter((field) => field.slug !== TITLE_SLUG)
      .map((field) => {
        const cell = {
          width: getColumnWidth(field),
          height: rowHeight,
          paddingTop: 2 * cellOffsets[rowSize],
        };
        // Styles made here are known to the browser as classes: a cell brings none of its own.
        return { field, ...StyleSheet.create({ style: cell }) };
      });
    const columnsWidth = columns.reduce((sum, { field }) => sum + getColumnWidth(field) + COLUMN_GAP, 0);
    return {
      reportId,
      structure,
      columns,
      rowSize,
      rowHeight,
      width: Math.max(viewWidth, 2 * GRID_GUTTER + columnsWidth + (isModuleMode ? 0 : NEW_COLUMN_ROOM)),
      viewWidth,
      scrollX,
      openRecord: canOpenRecord
        ? (shown) => {
            const { currentSolution, plenxContext, ...current } = latest.current;
            // A row in a group shows only that group's value: the form needs the whole record.
            const record = getStores().solutionRecordsStore.getRecord(applicationId, shown.id) ?? shown;
            openRecordForm(record, current.currentApplication, currentSolution, {
              plenxContext,
              currentReport: current.currentReport,
            });
          }
        : undefined,
    };
  }, [
    applicationId,
    reportId,
    structure,
    fields,
    size,
    viewWidth,
    isModuleMode,
    canOpenRecord,
    scrollX,
    latest,
  ]);
}
