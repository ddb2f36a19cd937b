import { observer } from 'mobx-react-lite';
import { memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { LayoutAnimation, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { GroupItemType, type GroupHeaderRow } from '@/report-engine/pipeline/groupRows';
import type { Records } from '@/report-engine/pipeline/keepBeside';
import { useGroup } from '@/report-engine/useGroup';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useLatest } from '@/utils/useLatest';
import { GridBackground } from '../grid/GridBackground';
import { NoRecordsFound } from '../grid/NoRecordsFound';
import { RowList, type RowListHandle } from '../grid/RowList';
import { RecordCard } from '../record-cards/RecordCard';
import { useCardLayout } from '../record-cards/useCardLayout';
import { GroupHeading } from '../record-list/GroupHeading';
import { ListScroller } from '../record-list/ListScroller';
import { useOpenRecord } from '../useOpenRecord';
import {
  CARD_GAP,
  type CardListRow,
  getCardWidth,
  getColumnCount,
  getIndent,
  hasCards,
  LIST_PADDING,
  toCardRows,
} from './cardRows';

const GROUP_HEIGHT = 48;
const COVER_RATIO = 0.66;

const useStyles = makeStyles(({ colors, isLightTheme }) => {
  const backgroundColor = isLightTheme
    ? colors.container.background
    : colors.materialColorPalette.colorBackground;
  return {
    view: { flex: 1, minHeight: 0, backgroundColor },
    cards: { flexDirection: 'row', paddingHorizontal: LIST_PADDING / 2 },
    card: { margin: CARD_GAP / 2 },
    group: {
      flexDirection: 'row',
      alignItems: 'center',
      marginVertical: CARD_GAP / 2,
      marginHorizontal: (LIST_PADDING + CARD_GAP) / 2,
      paddingRight: 16,
      borderRadius: 8,
      backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
      boxShadow: isLightTheme
        ? `0 0 0 1px ${colors.container.pillBackground}, 0 1px 3px rgba(46, 53, 56, 0.08)`
        : undefined,
    },
    count: { flexShrink: 0, marginLeft: 'auto', paddingLeft: 16, color: colors.texts.gray },
    skeleton: { position: 'absolute', inset: 0, zIndex: 4, padding: 16, backgroundColor },
  };
});

/** The records of a report as cards, side by side on tablets. */
export const CardView = observer(function CardView() {
  const styles = useStyles();
  const { findRecordStore } = useStores();
  const { currentReport, isLoading, reportId } = useCurrentSolution();
  const records = useReportRecords('card');
  const [size, onLayout] = useComponentSize();
  const isEmpty = !isLoading && records.length === 0;
  return (
    <View testID="card-view" onLayout={onLayout} style={styles.view}>
      {isEmpty && findRecordStore.getIsFindOpened(reportId) ? <NoRecordsFound /> : null}
      {isEmpty && !findRecordStore.getIsFindOpened(reportId) ? <GridBackground /> : null}
      {records.length > 0 && Number(size.width) > 0 ? (
        <CardList records={records} viewWidth={Number(size.width)} />
      ) : null}
      {isLoading || !currentReport.id ? (
        <View style={styles.skeleton}>
          <RectangleSkeleton count={3} height={250} />
        </View>
      ) : null}
    </View>
  );
});

const getKey = (row: CardListRow) => (hasCards(row) ? row.cards[0]!.key : row.key);

const CardList = observer(function CardList({ records, viewWidth }: { records: Records; viewWidth: number }) {
  const styles = useStyles();
  const { currentReport, reportId } = useCurrentSolution();
  const isTablet = useIsTablet();
  const window = useWindowDimensions();
  const { createOpenRows, selected, setCollapse } = useGroup();
  const { coverSlug, fieldsHeight, fontScale } = useCardLayout();
  const onPress = useOpenRecord();
  const list = useRef<RowListHandle>(null);
  useEffect(() => list.current?.scrollToRow(0), [reportId]);

  const columnCount = getColumnCount(currentReport.state?.cardSizeWindow?.size, window, viewWidth, isTablet);
  const level = selected.length;
  const width = getCardWidth(viewWidth, level, columnCount);
  const coverHeight = coverSlug ? width * COVER_RATIO : 0;
  const height = fieldsHeight + coverHeight;
  const openRows = createOpenRows(records);
  const rows = useMemo(() => toCardRows(openRows, columnCount), [openRows, columnCount]);

  const toggle = useLatest(({ fieldSlug, collapseKey, collapsed: isOpen }: GroupHeaderRow) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    void setCollapse(fieldSlug, collapseKey, !isOpen);
  });
  const getHeight = useCallback(
    (row: CardListRow) => (hasCards(row) ? height + CARD_GAP : GROUP_HEIGHT * fontScale),
    [height, fontScale],
  );
  const renderRow = useCallback(
    (row: CardListRow) =>
      hasCards(row) ? (
        <View style={[styles.cards, { marginLeft: getIndent(level) }]}>
          {row.cards.map(({ key, record }) => (
            <View key={key} style={styles.card}>
              <RecordCard {...{ record, width, height, coverSlug, coverHeight, onPress }} />
            </View>
          ))}
        </View>
      ) : (
        <GroupCard group={row} onCollapsePress={(group) => toggle.current(group)} />
      ),
    [styles, level, width, height, coverSlug, coverHeight, onPress, toggle],
  );
  return (
    <RowList
      ref={list}
      rows={rows}
      width={viewWidth}
      Scroller={ListScroller}
      getKey={getKey}
      getHeight={getHeight}
      renderRow={renderRow}
    />
  );
});

interface GroupProps {
  group: GroupHeaderRow;
  onCollapsePress: (group: GroupHeaderRow) => void;
}

/** The header of a group; a press expands or collapses it. */
const GroupCard = memo(function GroupCard({ group, onCollapsePress }: GroupProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { collapsed: isOpen, countRecords, field, recordId, titleValue, type, value } = group;
  const level = type === GroupItemType.Collapsed ? 0 : GroupItemType[type];
  return (
    <Touchable
      testID="card-collapse"
      aria-expanded={isOpen}
      onPress={() => onCollapsePress(group)}
      style={[styles.group, { flex: 1, marginLeft: LIST_PADDING / 2 + CARD_GAP / 2 + getIndent(level) }]}
    >
      <GroupHeading isOpen={isOpen} field={field} title={titleValue} value={value} recordId={recordId} />
      <SmallFont numberOfLines={1} style={styles.count}>
        {t('record-grouping.group-records-size-title', { count: countRecords })}
      </SmallFont>
    </Touchable>
  );
});
