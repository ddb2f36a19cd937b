import { Pressable, StyleSheet, Text, View } from 'react-native';
import { dialogColors, dialogFont } from './dialogColors';
import { toasts, type Toast } from './toasts';

/** Renders the toasts in a browser; devices show them natively. */
export function ToastHost({ isDark }: { isDark: boolean }) {
  const colors = dialogColors(isDark);

  function press(toast: Toast) {
    toasts.close(toast);
    toast.onPress?.();
  }

  return (
    <View style={styles.host} role="status">
      {toasts.useItems().map((toast, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          onPress={() => press(toast)}
          style={({ pressed }) => [
            styles.toast,
            { backgroundColor: pressed ? colors.pressed : colors.surface, borderColor: colors.line },
          ]}
        >
          {toast.title ? <Text style={[styles.title, { color: colors.text }]}>{toast.title}</Text> : null}
          <Text numberOfLines={3} style={[styles.body, { color: colors.text }]}>
            {toast.body}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    top: 16,
    left: 16,
    right: 16,
    alignItems: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  toast: {
    width: '100%',
    maxWidth: 400,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  title: { fontFamily: dialogFont, fontSize: 15, lineHeight: 20, fontWeight: '600' },
  body: { fontFamily: dialogFont, fontSize: 14, lineHeight: 19 },
});
