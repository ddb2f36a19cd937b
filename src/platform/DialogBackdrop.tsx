import { StyleSheet, View } from 'react-native';

/** What lies around a browser's dialog. A click there must not take the focus from the dialog's buttons. */
export function DialogBackdrop({ onPress }: { onPress: () => void }) {
  const mouseProps = {
    onClick: onPress,
    onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
  };
  return <View aria-hidden style={StyleSheet.absoluteFill} {...mouseProps} />;
}
