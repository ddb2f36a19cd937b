import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable';

export type SelectionMarkProps = {
  selected?: boolean;
  color?: string;
  onPress?: () => void;
  testID?: string;
  /** True by default: the press belongs to the row that holds the mark. */
  disabled?: boolean;
  /** Names a mark that takes presses itself. */
  accessibilityLabel?: string;
};

type Props = SelectionMarkProps & {
  role: 'radio' | 'checkbox';
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What the round and the square mark have in common. */
export function SelectionMark({
  selected = false,
  onPress,
  testID,
  disabled = true,
  accessibilityLabel,
  role,
  style,
  children,
}: Props) {
  if (disabled) {
    return (
      <View testID={testID} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Touchable
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      hitSlop={12}
      onPress={onPress}
      style={style}
    >
      {children}
    </Touchable>
  );
}
