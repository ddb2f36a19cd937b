/*
 * Shows a formatted duration beside a clock icon, either as plain text or on a coloured pill. The
 * display format in the params decides this, and one text colour is shared by the icon and the
 * duration.
 */
import { View } from 'react-native';
import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { Colors } from '@/model/colors/Colors';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { TimeTrackingFormat } from '@/model/fields/TimeTrackingFormat';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { TimeTrackingIcon } from './drawings';

type Props = {
  params?: FieldParamsModel;
  /** In seconds. */
  duration: number;
};

const useStyles = makeStyles(() => ({
  log: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    height: 24,
    marginRight: 4,
    paddingRight: 12,
    borderRadius: 14,
  },
  pill: { paddingLeft: 8 },
  duration: { marginLeft: 5, fontWeight: '400' },
}));

/** The time logged on a record. */
export function TimeTrackingLog({ params, duration }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const isPill = params?.display_format === TimeTrackingFormat.pill;
  // A duration of 0 takes the neutral grey even when the field has a colour of its own. With 90
  // seconds, the field's colour applies, or the theme's grey if none is set.
  const color = duration ? params?.color || colors.solution.grey.base.primary : Colors.bGrey;
  // On a pill the text colour has to suit the background. Without one, `color` has no visible
  // effect.
  const textColor = isPill ? getTextColorOn(color) : colors.texts.regular;
  return (
    <View style={[styles.log, isPill && [styles.pill, { backgroundColor: color }]]}>
      <TimeTrackingIcon fill={textColor} />
      <SmallFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        style={[styles.duration, { color: textColor }]}
      >
        {getFormatTimeByDuration(duration, true)}
      </SmallFont>
    </View>
  );
}
