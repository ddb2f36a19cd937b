/*
 * Renders the heading above a list, marked as a header for screen readers. With a count, the title
 * goes through asLabel and a badge in the solution's colour follows it; without one, as in the
 * picker, the title stands alone.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { asLabel } from '@/i18n/writing';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { TintedBadge } from '@/ui/feedback/TintedBadge';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32, gap: 6 },
  text: { flexShrink: 1, fontWeight: '600', color: colors.texts.inputText },
}));

export const ListHeading = observer(function ListHeading({
  title,
  count,
}: {
  title: string;
  /**
   * Zero is a count too: 0 still shows a badge, as only undefined leaves it out.
   */
  count?: number;
}) {
  const styles = useStyles();
  const { adaptiveSolutionColor: color } = useCurrentSolution();
  return (
    <View style={styles.row}>
      <MediumFont accessibilityRole="header" style={styles.text}>
        {count === undefined ? title : asLabel(title)}
      </MediumFont>
      {count === undefined ? null : <TintedBadge value={count} color={color} />}
    </View>
  );
});
