/*
 * A controlled checkbox: a press only reports the opposite of the given value, and the tick
 * changes when the parent passes the new value back.
 */
import { observer } from 'mobx-react-lite';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '../buttons/Touchable';
import { SquareBox } from '../lists/SquareBox';

type Props = {
  value: boolean;
  /** Gets the new state. */
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: number;
  /** The colour of a ticked box; the solution's by default. */
  color?: string;
  accessibilityLabel?: string;
  testID?: string;
};

/**
 * The size at which the scale is 1. A size of 30 gives a scale of 1.5; a transform leaves the
 * layout box as it was, so neighbours don't move.
 */
const BOX_SIZE = 20;

/**
 * MobX tracks what is read while an observer renders, so a component that calls this should be an
 * observer to follow the colour.
 */
export function useCheckbox() {
  return { color: useCurrentSolution().adaptiveSolutionColor };
}

export const Checkbox = observer(function Checkbox({
  value,
  onValueChange,
  disabled = false,
  size = BOX_SIZE,
  color,
  accessibilityLabel,
  testID = 'checkbox',
}: Props) {
  // Read even when a colour is passed, because hooks can't be called conditionally.
  const standard = useCheckbox();
  return (
    <Touchable
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      hitSlop={12}
      onPress={onValueChange && (() => onValueChange(!value))}
      style={{ transform: [{ scale: size / BOX_SIZE }] }}
    >
      <SquareBox selected={value} color={color || standard.color} />
    </Touchable>
  );
});
