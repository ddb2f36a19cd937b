/*
 * Renders the footer's links from one flat list in which headings and links are mixed. The list's
 * order alone places links below their heading, so nothing here groups or sorts them. The store's
 * layout and the kind of device decide between a wrapped row with dots and a centred column, and
 * `LinkItem` draws each entry accordingly.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { openLink } from '@/api/openLink';
import type { DashboardLink } from '@/model/reports/DashboardModel';
import type { DashboardColumnHeading } from '@/model/reports/generateDashboardColumns';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';

/**
 * Both kinds share one array; `isColumnType` tells them apart.
 */
type Entry = DashboardColumnHeading | DashboardLink;

const useStyles = makeStyles(({ colors, text }) => ({
  links: { alignItems: 'center', paddingVertical: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  heading: {
    marginTop: 20,
    textAlign: 'center',
    fontFamily: text.family.bold,
    lineHeight: 18,
    color: colors.texts.inputText,
  },
  firstHeading: { marginTop: 0 },
  entry: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  simpleEntry: { marginTop: 5 },
  simpleLink: { marginHorizontal: 10 },
  link: { textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
}));

/**
 * Tests that the key is present, not that it has a value, so an entry whose `columnLabel` is blank
 * still counts as a heading.
 */
export const isColumnType = (entry: Entry): entry is DashboardColumnHeading => 'columnLabel' in entry;

/** The links of the footer: in a row, or below the headings of their columns. */
export const DashboardFooterLinks = observer(function DashboardFooterLinks() {
  const styles = useStyles();
  const isTablet = useIsTablet();
  const { dashboardFooterStore } = useStores();
  const { reportId } = useCurrentSolution();
  const entries: Entry[] = dashboardFooterStore.columnLinks(reportId);
  const isSimpleLayout = dashboardFooterStore.layout(reportId) === 'simple';
  // A row needs both a tablet and the simple layout. A phone with the simple layout stacks its
  // links too, but with the smaller margins of `simpleEntry`.
  const isRow = isTablet && isSimpleLayout;
  if (entries.length === 0) return null;
  return (
    <View style={[styles.links, isRow && styles.row]}>
      {entries.map((entry, index) => (
        <LinkItem
          key={index}
          entry={entry}
          currentIndex={index}
          isSimpleLayout={isSimpleLayout}
          isShowLinkSeparator={isRow && index < entries.length - 1}
        />
      ))}
    </View>
  );
});

interface LinkItemProps {
  entry: Entry;
  /**
   * Lets a heading that opens the list drop its top margin, which otherwise sets it apart from the
   * links above.
   */
  currentIndex: number;
  isSimpleLayout: boolean;
  /**
   * True between neighbours in a row: of three entries, those at index 0 and 1 get a dot and the
   * one at index 2 gets none.
   */
  isShowLinkSeparator: boolean;
}

function LinkItem({ entry, currentIndex, isSimpleLayout, isShowLinkSeparator }: LinkItemProps) {
  const styles = useStyles();
  // The check also narrows the type: below this block the entry is a link, so `label` and `url`
  // can be read.
  if (isColumnType(entry)) {
    return (
      <ExtraSmallFont
        accessibilityRole="header"
        style={[styles.heading, currentIndex === 0 && styles.firstHeading]}
      >
        {entry.columnLabel}
      </ExtraSmallFont>
    );
  }
  const { label, url } = entry;
  // A link without a `url` still shows its label, but has no press handler.
  return (
    <View style={[styles.entry, isSimpleLayout && styles.simpleEntry]}>
      <Touchable
        accessibilityRole="link"
        hitSlop={4}
        onPress={url ? () => void openLink(url) : undefined}
        style={isSimpleLayout && styles.simpleLink}
      >
        <SmallFont style={styles.link}>{label}</SmallFont>
      </Touchable>
      {isShowLinkSeparator ? <SmallFont style={styles.link}>•</SmallFont> : null}
    </View>
  );
}
