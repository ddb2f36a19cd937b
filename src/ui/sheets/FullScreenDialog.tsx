import { type ComponentProps, type ComponentRef, useId, useRef } from 'react';
import { View } from 'react-native';
import { useSheetFocus } from '../hooks/useSheetFocus';
import { DialogTitleId } from './dialogTitle';

type Props = ComponentProps<typeof View> & { onClose: () => void };

/** The frame of a full screen above others. In browsers it keeps the focus, and Escape closes it. */
export function FullScreenDialog({ onClose, style, ...props }: Props) {
  const dialog = useRef<ComponentRef<typeof View>>(null);
  const titleId = useId();
  useSheetFocus(dialog, onClose);
  return (
    <DialogTitleId value={titleId}>
      <View
        {...props}
        ref={dialog}
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        tabIndex={-1}
        style={[{ flex: 1 }, style]}
      />
    </DialogTitleId>
  );
}
