import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';
import { FocusFrame } from './FocusFrame';
import { FramedInput } from './FramedInput';
import { useAutoFocus } from './useAutoFocus';

type Props = Omit<TextInputProps, 'autoFocus'> & {
  leftChildren?: ReactNode;
  rightChildren?: ReactNode;
  autoFocus?: boolean;
};

/** The one-line input of the edit modals. */
export function HighlightedInput({ leftChildren, rightChildren, autoFocus = true, ...props }: Props) {
  const input = useAutoFocus(autoFocus);
  return (
    <FocusFrame>
      {leftChildren}
      <FramedInput ref={input} {...props} />
      {rightChildren}
    </FocusFrame>
  );
}
