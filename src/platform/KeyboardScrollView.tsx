import { type ComponentRef, type Ref, useContext, useState } from 'react';
import type { LayoutChangeEvent, ScrollView, ScrollViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  useKeyboardState,
} from 'react-native-keyboard-controller';
import { AboveKeyboard } from './AboveKeyboard';

/** Between the focused line of text and the keyboard: shows the border of its field, too. */
const GAP = 24;

type Props = ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> };

/**
 * A scroll view whose fields can all be scrolled above the keyboard, and above a footer that stands on it; the focused
 * one moves there by itself.
 */
export function KeyboardScrollView({ ref, onLayout, ...props }: Props) {
  const page = useContext(AboveKeyboard);
  const keyboardHeight = useKeyboardState(({ height }) => height);
  const [footerHeight, setFooterHeight] = useState(0);

  const measureFooter = ({ currentTarget: list }: LayoutChangeEvent) => {
    if (typeof list === 'number') return;
    page?.current?.measureInWindow((_left, top, _width, height) =>
      list.measureInWindow((_listLeft, listTop, _listWidth, listHeight) =>
        setFooterHeight(Math.max(0, Math.round(top + height - listTop - listHeight))),
      ),
    );
  };
  return (
    <KeyboardAwareScrollView
      bottomOffset={GAP + footerHeight}
      // A page that ends above the keyboard has made room for it already.
      extraKeyboardSpace={page ? -keyboardHeight : 0}
      {...props}
      ref={ref as Ref<KeyboardAwareScrollViewRef>}
      onLayout={(event) => {
        onLayout?.(event);
        measureFooter(event);
      }}
    />
  );
}
