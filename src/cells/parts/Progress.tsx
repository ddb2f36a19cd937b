/*
 * Shows a percentage as a bar with an optional label, or as the label alone. Numbers and numeric
 * strings are both accepted; the label prints them as they are, while `FilledBar` limits the share
 * to the range from 0 to 1. A value of 130 therefore fills the bar and still reads "130 %".
 */
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { FilledBar } from './FilledBar';
import { type BarColor, DisplayFormat, ProgressVariant } from './progressSizes';

type Props = {
  progressPercent: number | string;
  variant?: ProgressVariant;
  color?: BarColor;
  /**
   * `default` makes the bar 80% of the row; any other value lets it fill the remaining width.
   */
  widthType?: DisplayFormat;
  displayAsNumber?: boolean;
  hasProgressLabel?: boolean;
  hasPercentSign?: boolean;
  /** A large bar in one colour gets a border. */
  containBorder?: boolean;
};

const heights: Record<ProgressVariant, number> = { small: 4, medium: 8, large: 16 };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', flexWrap: 'nowrap', alignItems: 'center' },
  // A group title has no column width that the bar could fill.
  fullWidth: { flex: 1, minWidth: 60 },
  partOfRow: { width: '80%' },
  label: { marginLeft: 8, color: colors.texts.inputText },
  number: { color: colors.texts.inputText },
}));

export function Progress({
  progressPercent,
  variant = ProgressVariant.medium,
  color = 'transparent',
  widthType = DisplayFormat.fullwidth,
  displayAsNumber = false,
  hasProgressLabel = true,
  hasPercentSign = true,
  containBorder = true,
}: Props) {
  const styles = useStyles();
  const label = hasPercentSign ? `${progressPercent} %` : String(progressPercent);
  // Returns before the bar is built, so `hasProgressLabel`, `variant` and the colours have no
  // effect here, while `hasPercentSign` still does.
  if (displayAsNumber) {
    return (
      <MediumFont numberOfLines={1} style={styles.number}>
        {label}
      </MediumFont>
    );
  }
  // A value of 45 becomes a share of 0.45; text that is not a number becomes NaN, which
  // `FilledBar` draws as an empty bar.
  return (
    <View testID={`progress-${variant}`} style={styles.row}>
      <FilledBar
        testID="progress-indicator"
        share={Number(progressPercent) / 100}
        color={color}
        height={heights[variant]}
        isBordered={variant === ProgressVariant.large && containBorder}
        style={widthType === DisplayFormat.default ? styles.partOfRow : styles.fullWidth}
      />
      {hasProgressLabel ? (
        <SmallFont numberOfLines={1} style={styles.label}>
          {label}
        </SmallFont>
      ) : null}
    </View>
  );
}
