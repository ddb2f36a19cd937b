import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { HitArea } from './HitArea';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  children?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
};

/** A button that answers to a press; without an action a plain element that lets touches through. */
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
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      <HitArea reach={props.hitSlop} />
      {children}
    </Pressable>
  );
}
