/** Draws what `Alert` opens; devices do that themselves. */
export function AlertHost(_props: { isDark: boolean }) {
  return null;
}
