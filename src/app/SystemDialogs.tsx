import type { ReactElement } from 'react';
import { ActionSheetHost } from '@/platform/ActionSheetHost';
import { AlertHost } from '@/platform/AlertHost';
import { ToastHost } from '@/platform/ToastHost';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The alerts and notices that browsers do not provide. Rendered outside of the screens, which may have
 * unmounted when one is due.
 */
export function SystemDialogs() {
  const isDark = !useTheme().currentTheme.isLightTheme;
  return (
    <>
      <ToastHost isDark={isDark} />
      <AlertHost isDark={isDark} />
    </>
  );
}

export function ThemedActionSheets({ children }: { children: ReactElement }) {
  return <ActionSheetHost isDark={!useTheme().currentTheme.isLightTheme}>{children}</ActionSheetHost>;
}
