/*
 * Draws a pressable header with an arrow for its state, a title cut to one line and an optional
 * dot. It keeps no state: the caller flips `isActive` in `onPress` and decides when the dot is
 * due.
 */
import { View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { AngleDownIcon, ArrowRightIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props = {
  titleText: string;
  /** Whether the section is expanded. */
  isActive: boolean;
  onPress: () => void;
  /** Marks a collapsed section that contains the selection. */
  isShowCollapsedView?: boolean;
  /**
   * Colours the dot alone; the arrows use the theme's grey.
   */
  collapsedIconColor?: string;
};

/**
 * The arrow column is 16 wide although the icons have sizes 12 and 7, so the title stays in place
 * when one replaces the other. The dot is round because its radius of 4 is half its side of 8.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginTop: 4 },
  arrow: { width: 16, alignItems: 'center' },
  title: { flex: 1, marginHorizontal: 14, color: colors.texts.regular },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 6 },
}));

/** The header that expands and collapses a section of a list. */
export function SectionTitle({
  titleText,
  isActive,
  onPress,
  isShowCollapsedView,
  collapsedIconColor,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable accessibilityLabel={titleText} aria-expanded={isActive} onPress={onPress} style={styles.row}>
      <View style={styles.arrow}>
        {isActive ? (
          <AngleDownIcon size={12} fill={colors.texts.labelGray} />
        ) : (
          <ArrowRightIcon size={7} fill={colors.texts.labelGray} />
        )}
      </View>
      <MediumFont numberOfLines={1} style={styles.title}>
        {titleText}
      </MediumFont>
      {isShowCollapsedView ? <View style={[styles.dot, { backgroundColor: collapsedIconColor }]} /> : null}
    </Touchable>
  );
}
