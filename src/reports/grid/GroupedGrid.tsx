import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { LayoutAnimation } from 'react-native';
import { gridRowSpaceBetween } from '@/fields/layoutSizes';
import { type GroupHeaderRow, type GroupRowModel, isRecordRow } from '@/report-engine/pipeline/groupRows';
import { getGroupValue } from '@/report-engine/pipeline/groupValues';
import { getCollapseKey, useGroup } from '@/report-engine/useGroup';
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
    const { field, fieldSlug, value, collapsed: isOpen, collapsedTitleList: titleList } = group;
    const collapsedTitle = titleList.at(-1) ?? '';
    const key = getCollapseKey(titleList.slice(0, -1), getGroupValue({ field, value, collapsedTitle }));
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    void setCollapse(fieldSlug, key, !isOpen);
  });
  const renderRow = useCallback(
    (row: GroupRowModel, position: number) =>
      isRecordRow(row) ? (
        <GridRow record={row.record} position={position} groupColor={row.groupColor} />
      ) : (
        <GridGroupRow groupParams={row} onSectionPress={(group) => toggle.current(group)} />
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
