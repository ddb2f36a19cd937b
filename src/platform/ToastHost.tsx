/** Draws the notices that devices show themselves. */
export function ToastHost(_props: { isDark: boolean }) {
  return null;
}
