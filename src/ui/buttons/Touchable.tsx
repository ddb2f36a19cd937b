import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { HitArea } from './HitArea';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
};

/** Whether a mouse is over a pressable element; only browsers tell. */
export function isHovered(state: PressableStateCallbackType): boolean {
  return (state as { hovered?: boolean }).hovered === true;
}

/** A pressable button. Without `onPress` it is a plain view that lets touches through. */
export function Touchable({ style, activeOpacity = 0.6, children, ...props }: TouchableProps) {
  if (!props.onPress && !props.onLongPress) {
    return (
      <View testID={props.testID} onLayout={props.onLayout} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={(state) => [
        style,
        isHovered(state) && { opacity: (1 + activeOpacity) / 2 },
        state.pressed && { opacity: activeOpacity },
      ]}
    >
      <HitArea reach={props.hitSlop} />
      {children}
    </Pressable>
  );
}
