let openedForms = 0;

/** A key for the entry of a record form, unique within the running app. */
export function createModalKey(): string {
  openedForms += 1;
  return String(openedForms);
}
