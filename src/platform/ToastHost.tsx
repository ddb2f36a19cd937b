/** Renders the toasts in a browser; devices show them natively. */
export function ToastHost(_props: { isDark: boolean }) {
  return null;
}
