import {
  type ComponentRef,
  type Ref,
  useCallback,
  useContext,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { LayoutChangeEvent, ScrollView, ScrollViewProps, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  useKeyboardState,
} from 'react-native-keyboard-controller';
import { AboveKeyboard } from './AboveKeyboard';
import { ShowAboveKeyboard } from './ShowAboveKeyboard';

/** The space between the focused line of text and the keyboard. The border of the field must be in sight, too. */
const GAP = 24;

type Props = ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> };

/**
 * A scroll view whose fields can all be scrolled above the keyboard, and above a footer that stands on it; the focused
 * one moves there by itself.
 */
export function KeyboardScrollView({ ref, onLayout, ...props }: Props) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(ref, () => scroller.current!, []);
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
  const shown = useRef<ComponentRef<typeof View>>(null);
  const show = useCallback((part: ComponentRef<typeof View> | null) => {
    shown.current = part;
    if (part && scroller.current) scrollTo(scroller.current, part);
  }, []);

  return (
    <ShowAboveKeyboard value={show}>
      <KeyboardAwareScrollView
        bottomOffset={GAP + footerHeight}
        // A page that ends above the keyboard has made room for it already.
        extraKeyboardSpace={page ? -keyboardHeight : 0}
        {...props}
        ref={scroller as Ref<KeyboardAwareScrollViewRef>}
        onLayout={(event) => {
          onLayout?.(event);
          measureFooter(event);
          show(shown.current);
        }}
      />
    </ShowAboveKeyboard>
  );
}

/** Scrolls down until the whole part is in sight. */
function scrollTo(list: ComponentRef<typeof ScrollView>, part: ComponentRef<typeof View>) {
  part.measureInWindow((_left, top, _width, height) =>
    list.getNativeScrollRef()?.measureInWindow((_listLeft, listTop, _listWidth, listHeight) =>
      list.getInnerViewRef()?.measureInWindow((_contentLeft, contentTop) => {
        const hidden = top + height + GAP - listTop - listHeight;
        if (hidden > 0) list.scrollTo({ y: listTop - contentTop + hidden, animated: false });
      }),
    ),
  );
}
