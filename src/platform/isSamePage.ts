/** Whether two addresses name the same page, whatever their queries. A text that is no address never does. */
export function isSamePage(address: string, page: string): boolean {
  try {
    const [a, b] = [new URL(address), new URL(page)];
    return a.origin === b.origin && a.pathname === b.pathname;
  } catch {
    return false;
  }
}
