import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from '@/platform/device';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  children: ReactNode;
  /** Stays at the foot of the page. */
  footer?: ReactNode;
  isCentered?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The page of every screen around signing in: one narrow column that stays clear of the keyboard. */
export function AuthPage({ children, footer, isCentered = false, style }: Props) {
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined} style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + 16 }]}
      >
        <View style={[styles.column, styles.body, isCentered && styles.centered, style]}>{children}</View>
        {footer ? <View style={styles.column}>{footer}</View> : null}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 16 },
  column: { width: '100%', maxWidth: 343 },
  body: { flexGrow: 1 },
  centered: { justifyContent: 'center' },
}));
