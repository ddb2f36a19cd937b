/*
 * Draws a round check mark as an SVG, either filled with a tick or as an empty ring. The drawing
 * is chosen first and then wrapped: in a checkbox that can be pressed, or in a plain view when
 * disabled. A press changes nothing here; it hands the opposite of `selected` to the caller, who
 * must pass the new value back.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '../buttons/Touchable';
import { getTextColorOn } from '../theme/colors';
import { useTheme } from '../theme/useTheme';

type Props = {
  selected: boolean;
  onValueChange?: (value: boolean) => void;
  /** Overrides `primaryColor`. */
  color?: string;
  primaryColor?: string;
  isDisabled?: boolean;
  emptyFillColor?: string;
  accessibilityLabel?: string;
};

/** The round check mark of list rows; controlled by `selected`. */
export const CheckCircle = observer(function CheckCircle({
  selected,
  onValueChange,
  color,
  primaryColor,
  isDisabled = false,
  emptyFillColor,
  accessibilityLabel,
}: Props) {
  const { adaptiveSolutionColor } = useCurrentSolution();
  const { colors } = useTheme().currentTheme;
  // With `||`, an empty string counts as no colour and falls through to the next one.
  const ground = color || primaryColor || adaptiveSolutionColor;
  // Both drawings have the same outer size: the ring's radius of 9 plus half of its stroke of 2
  // gives 10, the radius of the filled circle.
  const picture = selected ? (
    <Svg testID="checked-circle" width={20} height={20} viewBox="0 0 20 20" aria-hidden>
      <Circle cx={10} cy={10} r={10} fill={ground} />
      <Path
        d="M5.5 10.3l3 3 6-6.3"
        stroke={getTextColorOn(ground)}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  ) : (
    <Svg testID="empty-circle" width={20} height={20} viewBox="0 0 20 20" aria-hidden>
      <Circle
        cx={10}
        cy={10}
        r={9}
        fill={emptyFillColor ?? 'none'}
        stroke={colors.icon.lightGrey}
        strokeWidth={2}
      />
    </Svg>
  );
  // Without pointer events, a press on the mark goes to what lies beneath it. This variant has no
  // checkbox role, checked state or label, so the surroundings must provide them.
  if (isDisabled) {
    return (
      <View testID="checkbox-view" pointerEvents="none">
        {picture}
      </View>
    );
  }
  return (
    <Touchable
      testID="checkbox-view"
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      hitSlop={12}
      onPress={() => onValueChange?.(!selected)}
    >
      {picture}
    </Touchable>
  );
});
