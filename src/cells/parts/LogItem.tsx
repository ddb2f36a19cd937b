/*
 * Shows an already formatted time between a tracking icon and an optional arrow. `displayFormat`
 * decides the look: the pill format gets a coloured, rounded ground, and any other value,
 * including null, gives plain text. Icon, text and arrow share one colour, so they stay equally
 * readable on the ground. Presses are not handled here.
 */
import { View } from 'react-native';
import { TimeTrackingFormat } from '@/model/fields/TimeTrackingFormat';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { TimeTrackingIcon } from './drawings';

type Props = {
  displayFormat?: string | null;
  /** The colour of the pill. */
  color?: string | null;
  time: string;
  /** The height of the pill. */
  size?: number;
  /** An arrow, to show that a press opens the logs. */
  hasArrow?: boolean;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 20 },
  pill: { paddingLeft: 8, paddingRight: 12 },
  time: { marginLeft: 5, lineHeight: 16, fontWeight: '400' },
  arrow: { marginLeft: 12 },
}));

/** Logged time, as a coloured pill or as plain text. */
export function LogItem({ displayFormat, color, time, size = 32, hasArrow = true }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const isPill = displayFormat === TimeTrackingFormat.pill;
  // Null and an empty string both fall back to the theme's grey. Outside the pill format this
  // colour is not drawn.
  const backgroundColor = color || colors.solution.grey.base.primary;
  const fill = isPill ? getTextColorOn(backgroundColor) : colors.texts.regular;
  // Half the height rounds the ends fully: a size of 32 gives a radius of 16. As a minimum height,
  // it lets the pill grow with its text.
  const pill = { minHeight: size, borderRadius: size / 2, backgroundColor };
  return (
    <View testID={isPill ? 'pill-container' : undefined} style={[styles.row, isPill && [styles.pill, pill]]}>
      <TimeTrackingIcon fill={fill} />
      <SmallFont
        maxFontSizeMultiplier={isPill ? COMPACT_FONT_SCALE : undefined}
        numberOfLines={1}
        style={[styles.time, { color: fill }]}
      >
        {time}
      </SmallFont>
      {hasArrow ? (
        <View style={styles.arrow}>
          <ArrowRightIcon height={10} fill={fill} />
        </View>
      ) : null}
    </View>
  );
}
