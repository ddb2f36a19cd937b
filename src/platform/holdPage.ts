/** Only pages can be closed over something unsaved: an app that is put aside keeps it. */
export function holdPage(): () => void {
  return () => {};
}
