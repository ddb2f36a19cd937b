let openedForms = 0;

/** A unique key for a record form's entry in the store. */
export function createModalKey(): string {
  openedForms += 1;
  return String(openedForms);
}
