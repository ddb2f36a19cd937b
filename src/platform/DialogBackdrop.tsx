import { StyleSheet, View } from 'react-native';

/** The backdrop of a browser dialog. A click on it must not take the focus from the dialog's buttons. */
export function DialogBackdrop({ onPress }: { onPress: () => void }) {
  const mouseProps = {
    onClick: onPress,
    onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
  };
  return <View aria-hidden style={StyleSheet.absoluteFill} {...mouseProps} />;
}
