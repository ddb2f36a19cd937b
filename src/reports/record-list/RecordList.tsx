/*
 * Shows records below one another, in collapsible sections if the report is grouped.
 * `createGroups` returns either a Map, which becomes one flat array of header rows and record
 * rows, or something else, in which case the records are listed as they came. `RowList` then asks
 * for the key, height and content of a row through functions that keep their identity between
 * renders. A press on a header ends in `setCollapse`.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import type { Records } from '@/report-engine/pipeline/keepBeside';
import { useGroup } from '@/report-engine/useGroup';
import { useIsFiltered } from '@/report-engine/useIsFiltered';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useLatest } from '@/utils/useLatest';
import { NoRecordsFound } from '../grid/NoRecordsFound';
import { RowList } from '../grid/RowList';
import { calendarGroupSections, type RecordSection } from './calendarGroupSections';
import { ListScroller } from './ListScroller';
import { SectionHeader } from './SectionHeader';

interface RecordRow {
  /**
   * Unique in the whole list: the record id, preceded by the section index when grouped. A record
   * in sections 0 and 2 would get two different keys, such as `0 abc` and `2 abc`.
   */
  key: string;
  record: RecordModel;
  /**
   * Indents the record below its section header.
   */
  isInSection: boolean;
}

interface Props {
  testID: string;
  /** In the order of the list. */
  records: Records;
  /** Keep these two functions stable, or all records re-render. The record fills its height. */
  getItemHeight: (record: RecordModel) => number;
  renderRecord: (record: RecordModel) => ReactNode;
}

/**
 * The height of a header row at font scale 1; at a scale of 1.5, `getHeight` makes it 69.
 */
const SECTION_HEIGHT = 46;
/** The space above each record. */
const GAP = 8;

const useStyles = makeStyles(() => ({
  list: { flex: 1, minHeight: 0 },
  record: { flex: 1, paddingHorizontal: 16, paddingTop: GAP },
  indented: { paddingLeft: 36 },
  empty: { marginTop: 32, textAlign: 'center' },
}));

/**
 * Only sections have a `count`, so a `RecordRow` must not get a property of that name.
 */
const isSection = (row: RecordSection | RecordRow): row is RecordSection => 'count' in row;
/**
 * The word in front keeps the keys of headers apart from those of records.
 */
const getKey = (row: RecordSection | RecordRow) => (isSection(row) ? `section ${row.index}` : row.key);

/** Records of the current report, in sections by its first group rule. */
export const RecordList = observer(function RecordList({
  testID,
  records,
  getItemHeight,
  renderRecord,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { findRecordStore } = useStores();
  const { reportId } = useCurrentSolution();
  // Decides what an empty list says: `NoRecordsFound` during a search, otherwise a text that
  // depends on whether a filter is active.
  const isSearching = findRecordStore.getFindQuery(reportId) !== '';
  const isFiltered = useIsFiltered();
  const fontScale = useFontScale();
  // No rows are rendered before the width is measured: an undefined width becomes NaN, which is
  // not greater than 0.
  const [{ width }, onLayout] = useComponentSize();
  const { createGroups, selected, setCollapse } = useGroup();

  // Further group rules are cut off, because `calendarGroupSections` handles a single level.
  const groups = createGroups(records, selected.length > 1 ? selected.slice(0, 1) : selected);
  // A closed section has no data and adds just its header: an open group of two records and a
  // closed one make four rows.
  const rows: (RecordSection | RecordRow)[] =
    groups instanceof Map
      ? calendarGroupSections(groups).flatMap((section) => [
          section,
          ...section.data.map((record) => ({
            key: `${section.index} ${record.id}`,
            record,
            isInSection: true,
          })),
        ])
      : records.map((record) => ({ key: record.id, record, isInSection: false }));

  // Read through `current` at the time of the press, so `renderRow` calls the latest `setCollapse`
  // without having to change with it.
  const toggle = useLatest(({ slug, collapseKey }: RecordSection, isOpen: boolean) => {
    void setCollapse(slug, collapseKey, isOpen);
  });
  // Includes the gap because the row's top padding takes it from the inside: a record of height
  // 100 needs a row of 108 to keep its full height.
  const getHeight = useCallback(
    (row: RecordSection | RecordRow) =>
      isSection(row) ? SECTION_HEIGHT * fontScale : getItemHeight(row.record) + GAP,
    [fontScale, getItemHeight],
  );
  const renderRow = useCallback(
    (row: RecordSection | RecordRow) =>
      isSection(row) ? (
        <SectionHeader section={row} onSectionPress={(...press) => toggle.current(...press)} />
      ) : (
        <View style={[styles.record, row.isInSection && styles.indented]}>{renderRecord(row.record)}</View>
      ),
    [styles, renderRecord, toggle],
  );
  return (
    <View testID={testID} onLayout={onLayout} style={styles.list}>
      {records.length === 0 && isSearching ? <NoRecordsFound /> : null}
      {records.length === 0 && !isSearching ? (
        <MediumBoldFont style={styles.empty}>
          {t(isFiltered ? 'find.no-records.title' : 'solutions.grid-view.no-records')}
        </MediumBoldFont>
      ) : null}
      {records.length > 0 && Number(width) > 0 ? (
        <RowList
          rows={rows}
          width={Number(width)}
          Scroller={ListScroller}
          getKey={getKey}
          getHeight={getHeight}
          renderRow={renderRow}
        />
      ) : null}
    </View>
  );
});
