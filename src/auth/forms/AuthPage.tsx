import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useHasRoomForFooter } from '@/ui/hooks/useHasRoomForFooter';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  children: ReactNode;
  /** The end of the page's content; scrolls with it when there is not enough space. */
  footer?: ReactNode;
  /** Stays visible below the scrolling page: the submit button of a long form. */
  bar?: ReactNode;
  isCentered?: boolean;
}

/** The layout of all sign-in screens: a narrow column that avoids the keyboard. */
export function AuthPage({ children, footer, bar, isCentered = false }: Props) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  // The keyboard covers the bar at the bottom.
  const bottom = useKeyboardHeight() > 0 ? 0 : insets.bottom;
  return (
    <KeyboardAvoidingView style={styles.page}>
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: insets.top, paddingBottom: bottom + 16 }]}
      >
        <View style={[styles.column, styles.body, isCentered && styles.centered]}>{children}</View>
        {footer ? <View style={styles.column}>{footer}</View> : null}
      </KeyboardScrollView>
      {bar ? <Bar bottom={bottom}>{bar}</Bar> : null}
    </KeyboardAvoidingView>
  );
}

function Bar({ children, bottom }: { children: ReactNode; bottom: number }) {
  const styles = useStyles();
  if (!useHasRoomForFooter()) return null;
  return (
    <View style={styles.bar}>
      <ThinDivider />
      <View style={[styles.column, styles.barContent, { marginBottom: bottom + 16 }]}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 16 },
  column: { width: '100%', maxWidth: 343 },
  body: { flexGrow: 1 },
  centered: { justifyContent: 'center' },
  bar: { alignItems: 'center', paddingHorizontal: 16 },
  barContent: { minHeight: 60, paddingTop: 12, justifyContent: 'flex-end' },
}));
