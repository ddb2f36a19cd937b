/** Whether two URLs are the same apart from their queries. False for an invalid URL. */
export function isSamePage(address: string, page: string): boolean {
  try {
    const [a, b] = [new URL(address), new URL(page)];
    return a.origin === b.origin && a.pathname === b.pathname;
  } catch {
    return false;
  }
}
