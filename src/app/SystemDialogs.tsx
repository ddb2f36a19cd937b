import type { ReactElement } from 'react';
import { ActionSheetHost } from '@/platform/ActionSheetHost';
import { AlertHost } from '@/platform/AlertHost';
import { ToastHost } from '@/platform/ToastHost';
import { useTheme } from '@/ui/theme/useTheme';

/** The alerts and notices that a browser lacks. They stand beside the screens, which may be gone when one is due. */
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
