/** Only browser pages lose unsaved changes when closed: an app in the background keeps them. */
export function holdPage(): () => void {
  return () => {};
}
