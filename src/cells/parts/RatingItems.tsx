/*
 * Draws a rating as a row of pressable symbols, with optional texts for the lowest and highest
 * value below. The rating lives with the caller: a press passes the symbol's number to `onChange`,
 * and the filling changes only once a new `fieldValue` arrives. Without `onChange`, or with
 * `disable`, presses do nothing.
 */
import { View } from 'react-native';
import type { RatingDisplayFormat } from '@/model/fields/RatingDisplayFormat';
import { Touchable } from '@/ui/buttons/Touchable';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { defaultFormat, formats } from './ratingFormats';

type Props = {
  scale?: number;
  /** The number of filled symbols. */
  fieldValue?: number | null;
  displayFormat?: string | null;
  color: string;
  labels?: { includeLabels?: boolean; labelLowest?: string | null; labelHighest?: string | null };
  onChange?: (rating: number) => void;
  disable?: boolean;
  inModal?: boolean;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  symbol: { paddingVertical: 2, paddingHorizontal: 2 },
  labels: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 22 },
  label: { marginHorizontal: 2 },
}));

/** A row of symbols, filled up to the rating. */
export function RatingItems({
  scale,
  fieldValue,
  displayFormat,
  color,
  labels,
  onChange,
  disable = false,
  inModal = false,
}: Props) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  // Fainter in the dark theme, where plain grey would be brighter than the filled symbols.
  const inactiveColor = withAlpha(colors.icon.lightGrey, isLightTheme ? 1 : 0.35);
  // The cast does not check anything: null and unknown formats are caught by the fallback to
  // `defaultFormat`.
  const Symbol = formats[displayFormat as RatingDisplayFormat] ?? defaultFormat;
  // A missing scale or a scale of 0 still gives one symbol.
  const count = scale || 1;
  const isEditable = onChange !== undefined && !disable;
  // An editable row is announced as a group of choices, a read-only one by its result as a whole,
  // such as "3/5"; an empty rating reads "0/5".
  const role = isEditable ? { role: 'radiogroup' as const } : namedDrawing(`${fieldValue || 0}/${count}`);
  const symbols = (
    <View testID={`rating-format-${displayFormat}`} style={styles.row} {...role}>
      {Array.from({ length: count }, (_, index) => {
        // Ratings start at 1, so the first symbol reports 1 and a press can never report 0.
        const number = index + 1;
        // A rating of 3 fills symbols 1 to 3, and null fills none. `aria-checked` instead needs an
        // exact match, so with 2.5 two symbols are filled but none is checked.
        const isActive = number <= (fieldValue || 0);
        return (
          <Touchable
            key={number}
            testID={`rating-item-${number}`}
            accessibilityRole="radio"
            accessibilityLabel={`${number}/${count}`}
            aria-checked={number === fieldValue}
            hitSlop={inModal ? { top: 10, bottom: 10 } : undefined}
            onPress={isEditable ? () => onChange(number) : undefined}
            style={[styles.symbol, inModal && { paddingHorizontal: count <= 5 ? 12 : 6 }]}
          >
            <Symbol fill={isActive ? color : inactiveColor} isActive={isActive} number={number} />
          </Touchable>
        );
      })}
    </View>
  );
  // Missing labels and a false `includeLabels` both return the bare row, without the space
  // reserved for the texts.
  if (!labels?.includeLabels) return symbols;
  return (
    <View>
      {symbols}
      <View style={styles.labels}>
        <SmallFont style={styles.label}>{labels.labelLowest ?? ''}</SmallFont>
        <SmallFont style={styles.label}>{labels.labelHighest ?? ''}</SmallFont>
      </View>
    </View>
  );
}
