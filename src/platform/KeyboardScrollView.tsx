import type { ComponentRef, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

/** Between the focused line of text and the keyboard: shows the border of its field, too. */
const GAP = 24;

type Props = ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> };

/** A scroll view whose fields can all be scrolled above the keyboard; the focused one moves there by itself. */
export function KeyboardScrollView({ ref, ...props }: Props) {
  return (
    <KeyboardAwareScrollView bottomOffset={GAP} {...props} ref={ref as Ref<KeyboardAwareScrollViewRef>} />
  );
}
