/** Renders the open alerts in a browser; devices show them natively. */
export function AlertHost(_props: { isDark: boolean }) {
  return null;
}
