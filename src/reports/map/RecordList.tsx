/*
 * Shows the records of a map as a list, flat or under the headers of a group, with the header of a
 * sheet above. Sections and records are flattened into one array of rows, which RowList handles
 * through a key, a height and a renderer for each. Grouping comes from useGroup, and pressing a
 * section header writes its collapsed state back there. Rows appear only after the container has
 * been measured.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AddressValue } from '@/fields/configs/AddressFieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { returnTo } from '@/navigation/navigationRef';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { isIOS } from '@/platform/device';
import { type GroupNodes, useGroup } from '@/report-engine/useGroup';
import { useOrderedRecords } from '@/report-engine/useReportRecords';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useLatest } from '@/utils/useLatest';
import { RowList } from '../grid/RowList';
import { calendarGroupSections, type RecordSection } from '../record-list/calendarGroupSections';
import { ListScroller } from '../record-list/ListScroller';
import { SectionHeader } from '../record-list/SectionHeader';
import { useLocation } from '../settings/useLocation';
import { useOpenRecord } from '../useOpenRecord';
import { getItemHeight, MapRecordItem } from './MapRecordItem';

/**
 * The two kinds are told apart by whether the section property exists, so a record row must not
 * carry one, not even as undefined.
 */
type ListRow = { key: string; section: RecordSection } | { key: string; record: RecordModel };

const HEADER_HEIGHT = 45;
/**
 * Split evenly in the styles, 8 above and 8 below a card, and added whole to the height of a
 * record row; both uses have to change together.
 */
const CARD_GAP = 16;

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  list: { flex: 1, minHeight: 0, marginTop: 4 },
  card: { flex: 1, marginVertical: CARD_GAP / 2, marginHorizontal: 16 },
  indentedCard: { marginLeft: 37 },
}));

/** The records of a map as a list, from which the member opens them or returns to the map. */
export const RecordList = observer(function RecordList() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { goBack } = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { reportLocationField } = useLocation();
  return (
    <View testID="recordlist-container" style={[styles.screen, { paddingBottom: bottom }]}>
      <ModalHeader
        hasBorderTopRadius
        hasTopBar={isIOS}
        title={t('solutions.map-view.record-listing-header')}
        leftComponent="none"
        rightComponent="close"
        onClose={goBack}
      />
      <HeaderDivider />
      {reportLocationField ? <Records slug={reportLocationField.slug} /> : null}
    </View>
  );
});

/**
 * The id comes after the spread and so takes precedence over a record_id in the address.
 */
const returnToMap = ({ id }: RecordModel, address: AddressValue) =>
  returnTo('SolutionView', { location: { ...address, record_id: id } });

/**
 * Mounted only with a slug, so the hooks here need not deal with a missing location field.
 */
const Records = observer(function Records({ slug }: { slug: string }) {
  const styles = useStyles();
  const fontScale = useFontScale();
  // RowList needs a width in numbers, and before the first layout there is none; until then the
  // container stays empty.
  const [size, onLayout] = useComponentSize();
  const records = useOrderedRecords('list');
  const { createGroups, selected, setCollapse } = useGroup();
  const openRecord = useOpenRecord();
  const isGrouped = selected.length > 0;

  // The list has one level of headers, so only the first of several groupings counts: with two
  // selected, the records are grouped by the first and the second is ignored.
  const groups = isGrouped
    ? (createGroups(records, selected.length > 1 ? selected.slice(0, 1) : selected) as GroupNodes)
    : undefined;
  // Record keys carry the title of their section, because the id alone would repeat if a record
  // stood in two groups: record 7 under A and B gives A|7 and B|7. The prefix of the section keys
  // sets headers apart from records.
  const rows: ListRow[] = groups
    ? calendarGroupSections(groups).flatMap((section) => [
        { key: `section-${section.title}`, section },
        ...section.data.map((record) => ({ key: `${section.title}|${record.id}`, record })),
      ])
    : records.map((record) => ({ key: record.id, record }));
  // Held in a ref so that renderRow can call the newest version without being rebuilt when
  // setCollapse changes. The result is deliberately not awaited.
  const toggle = useLatest(({ slug: groupSlug, collapseKey }: RecordSection, isOpen: boolean) => {
    void setCollapse(groupSlug, collapseKey, isOpen);
  });

  // A header is 45 high at font scale 1 and 67.5 at 1.5. The callback is renewed with the font
  // scale, which lets the list measure its rows again.
  const getHeight = useCallback(
    (row: ListRow) =>
      'section' in row ? HEADER_HEIGHT * fontScale : getItemHeight(row.record, slug, fontScale) + CARD_GAP,
    [slug, fontScale],
  );
  // Reads toggle.current only at the press, not while rendering, so a header drawn earlier still
  // reaches the current setCollapse. Cards below a header are indented by a larger left margin.
  const renderRow = useCallback(
    (row: ListRow) =>
      'section' in row ? (
        <SectionHeader section={row.section} onSectionPress={(...section) => toggle.current(...section)} />
      ) : (
        <View
          testID={isGrouped ? 'sectionlist-row-item' : 'flatlist-row-item'}
          style={[styles.card, isGrouped && styles.indentedCard]}
        >
          <MapRecordItem item={row.record} slug={slug} onOpenMap={returnToMap} onPress={openRecord} />
        </View>
      ),
    [styles, slug, isGrouped, openRecord, toggle],
  );
  return (
    <View
      testID={isGrouped ? 'record-list-sectionlist' : 'record-list-flatlist'}
      onLayout={onLayout}
      style={styles.list}
    >
      {Number(size.width) > 0 ? (
        <RowList
          rows={rows}
          width={Number(size.width)}
          Scroller={ListScroller}
          getKey={getKey}
          getHeight={getHeight}
          renderRow={renderRow}
        />
      ) : null}
    </View>
  );
});

/**
 * Kept outside the component so that RowList receives the same function on each render. Standing
 * below its use is fine, as it is read only when Records renders, after the module has been
 * evaluated.
 */
const getKey = (row: ListRow) => row.key;
