/*
 * Renders a short grey summary from titled items, in one of two layouts. If at least one item
 * carries a direction, the items become separate views in a wrapping row, with arrows; otherwise
 * their titles are joined into a single text. It keeps no state, so the layout follows the items
 * of the current render.
 */
import { View } from 'react-native';
import { ArrowDownIcon, ArrowUpIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

export type DescriptionItem = {
  title: string;
  titleColor?: string;
  /** When set, an arrow shows the direction after the title. */
  isAscending?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', maxHeight: 50, overflow: 'hidden' },
  item: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  text: { color: colors.texts.gray },
  name: { flexShrink: 1 },
}));

/** The summary under an action row, such as the sort rules of a report. */
export function ActionItemDescription({ items = [] }: { items?: readonly DescriptionItem[] }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const colorOf = (item?: DescriptionItem) => (item?.titleColor ? { color: item.titleColor } : null);

  // `false` is a direction too, hence the comparison with `undefined`. One such item switches the
  // whole list: Name ascending and Team without a direction show as Name, up arrow, comma, Team.
  if (items.some((item) => item.isAscending !== undefined)) {
    return (
      <View testID="description-container" style={styles.row}>
        {items.map((item, index) => {
          const Arrow = item.isAscending ? ArrowUpIcon : ArrowDownIcon;
          return (
            <View key={`${item.title}-${index}`} style={styles.item}>
              <ExtraSmallFont numberOfLines={1} style={[styles.text, styles.name, colorOf(item)]}>
                {item.title}
              </ExtraSmallFont>
              {item.isAscending === undefined ? null : (
                <Arrow size={12} fill={item.titleColor ?? colors.texts.gray} />
              )}
              {index < items.length - 1 ? <ExtraSmallFont style={styles.text}>{', '}</ExtraSmallFont> : null}
            </View>
          );
        })}
      </View>
    );
  }
  // A single text holds all titles, so `titleColor` takes effect only when there is exactly one
  // item.
  return (
    <View testID="description-text-container">
      <ExtraSmallFont numberOfLines={3} style={[styles.text, items.length === 1 && colorOf(items[0])]}>
        {items.map(({ title }) => title).join(', ')}
      </ExtraSmallFont>
    </View>
  );
}
