/*
 * Puts the settings of a field type into a scroll view that works together with the keyboard.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';

/**
 * The paddings belong to the content and scroll with it; on the scroller itself they would narrow
 * the visible area.
 */
const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { paddingTop: 32, paddingBottom: 50 },
});

/** The scrolling page of a type's settings. */
export function SettingsWrapper({ children }: { children: ReactNode }) {
  // With "handled", a tap on a switch or button works at once while the keyboard is open, instead
  // of only closing it.
  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.content}
    >
      {children}
    </KeyboardScrollView>
  );
}
