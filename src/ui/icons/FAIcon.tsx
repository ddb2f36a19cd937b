/*
 * Draws a two-tone icon in the theme's light colour, centred on a pressable coloured square. The
 * optional border lies on an inner frame, so the square keeps its containerSize with or without
 * it.
 */
import { View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { DuotoneIcon } from './DuotoneIcon';

type Props = {
  iconName: string;
  iconColor: string;
  containerSize?: number;
  /**
   * Has to fit inside the padding and the border: by default 47 - 4 - 4 leaves 39 for an icon of
   * 30.
   */
  iconSize?: number;
  borderRadius?: number;
  /**
   * Adds 2 to the outer radius as well: with the default, the square gets 12 and the frame keeps
   * 10.
   */
  shouldAddBorder?: boolean;
  accessibilityLabel?: string;
  onPress?: () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  square: { flexShrink: 0, padding: 2 },
  frame: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.container.fieldBackground,
  },
}));

/** A solution's icon on a square in the solution's colour. */
export function FAIcon({
  iconName,
  iconColor,
  containerSize = 47,
  iconSize = 30,
  borderRadius = 10,
  shouldAddBorder = false,
  accessibilityLabel,
  onPress,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      testID={`solution-icon ${iconName}${iconColor}`}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[
        styles.square,
        {
          width: containerSize,
          height: containerSize,
          backgroundColor: iconColor,
          borderRadius: shouldAddBorder ? borderRadius + 2 : borderRadius,
        },
      ]}
    >
      <View
        testID="icon-inner-border"
        style={[styles.frame, { borderRadius, borderWidth: shouldAddBorder ? 2 : 0 }]}
      >
        <DuotoneIcon name={iconName} size={iconSize} color={colors.main.light} />
      </View>
    </Touchable>
  );
}
