import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { LayoutAnimation } from 'react-native';
import { gridRowSpaceBetween } from '@/fields/layoutSizes';
import { type GroupHeaderRow, type GroupRowModel, isRecordRow } from '@/report-engine/pipeline/groupRows';
import { useGroup } from '@/report-engine/useGroup';
import { useLatest } from '@/utils/useLatest';
import type { GridProps } from './Grid';
import { useGrid } from './GridContext';
import { GROUP_HEADER_HEIGHT } from './gridGeometry';
import { GridGroupRow } from './GridGroupRow';
import { GridRow } from './GridRow';
import { GridTitles } from './GridTitles';
import { RowList } from './RowList';

const titles = <GridTitles />;
const getKey = (row: GroupRowModel) => row.key;

/** The records of a grouped report, with group headers. */
export const GroupedGrid = observer(function GroupedGrid({ listRef, recordsData }: GridProps) {
  const { fontScale, rowHeight, width } = useGrid();
  const { createOpenRows, setCollapse } = useGroup();
  const rows = createOpenRows(recordsData);

  const getHeight = useCallback(
    (row: GroupRowModel) =>
      isRecordRow(row) ? rowHeight + gridRowSpaceBetween : GROUP_HEADER_HEIGHT * fontScale,
    [rowHeight, fontScale],
  );
  const toggle = useLatest((group: GroupHeaderRow) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    void setCollapse(group.fieldSlug, group.collapseKey, !group.collapsed);
  });
  const renderRow = useCallback(
    (row: GroupRowModel, position: number) =>
      isRecordRow(row) ? (
        <GridRow record={row.record} position={position} groupColor={row.groupColor} />
      ) : (
        <GridGroupRow
          groupParams={row}
          position={position}
          onSectionPress={(group) => toggle.current(group)}
        />
      ),
    [toggle],
  );

  return (
    <RowList
      ref={listRef}
      rows={rows}
      width={width}
      titles={titles}
      getKey={getKey}
      getHeight={getHeight}
      renderRow={renderRow}
    />
  );
});
