import Svg, { Path } from 'react-native-svg';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  /** The SVG path of a line icon, in a 24x24 view box. */
  icon: string;
  title: string;
  onPress: () => void;
  hasDivider?: boolean;
  rightLabel?: string;
  titleColor?: string;
}

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16, gap: 14 },
  title: { flex: 1, color: colors.texts.inputText },
  label: { flexShrink: 1, textAlign: 'right', color: colors.texts.mediumGray, fontWeight: '400' },
}));

/** One entry of the tab. */
export function Link({ icon, title, onPress, hasDivider = false, rightLabel = '', titleColor }: Props) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  return (
    <>
      <Touchable testID="solutions-more-link" onPress={onPress} style={styles.row}>
        <Svg width={22} height={22} viewBox="0 0 24 24" aria-hidden>
          <Path
            d={icon}
            stroke={titleColor ?? colors.main.primary}
            strokeWidth={1.8}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </Svg>
        <MediumFont numberOfLines={2} style={[styles.title, titleColor ? { color: titleColor } : null]}>
          {title}
        </MediumFont>
        {rightLabel ? <SmallFont style={styles.label}>{rightLabel}</SmallFont> : null}
        <ArrowRightIcon fill={isLightTheme ? colors.icon.lightGrey : colors.icon.onSurface} />
      </Touchable>
      {hasDivider ? <ThinDivider /> : null}
    </>
  );
}
