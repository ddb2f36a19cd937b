/*
 * Chooses what a grid report shows: rows, one of two empty states, or a skeleton while it loads.
 * The measured width of the container goes into `useGridLayout`, whose result reaches the rows and
 * the horizontal scroller through `GridContext`. The vertical list is steered from here through a
 * ref shared with whichever grid is drawn.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { availableViewControls } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Grid } from './Grid';
import { GridAnimatedScrollView } from './GridAnimatedScrollView';
import { GridContext } from './GridContext';
import { GridSkeleton } from './GridSkeleton';
import { GroupedGrid } from './GroupedGrid';
import { NoRecordsFound } from './NoRecordsFound';
import { NoRecordsPlaceholder } from './NoRecordsPlaceholder';
import type { RowListHandle } from './RowList';
import { useGridLayout } from './useGridLayout';

const useStyles = makeStyles(({ colors, isLightTheme }) => {
  // The container and the skeleton share this colour. The skeleton lies over the content, so it
  // needs an opaque background of its own to hide rows that are still mounted beneath.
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
  // Undefined until the first `onLayout`, so `useGridLayout` has to cope with a missing width on
  // the first render.
  const [viewWidth, setViewWidth] = useState<number>();
  const grid = useGridLayout(viewWidth);

  // Another report starts at its first row. The ref is null when there are no records, since no
  // list is mounted then.
  useEffect(() => list.current?.scrollToRow(0), [reportId]);

  // No records during loading does not count as empty; otherwise an empty state would be drawn
  // before the records arrive.
  const isEmpty = !isLoading && records.length === 0;
  // Grouping counts only if at least one of its fields is still available as a control. A report
  // without state, or with groups that are all unavailable, falls back to the plain grid.
  const isGrouped =
    availableViewControls(applicationId, currentReport.state?.groupbyWindow?.group ?? []).length > 0;
  const Rows = isGrouped ? GroupedGrid : Grid;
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
            <Rows listRef={list} recordsData={records} />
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
