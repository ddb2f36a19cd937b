/** Whether an address has the origin of another and lies in its path. A text that is no address never does. */
export function isUnderAddress(address: string, base: string): boolean {
  const inner = parse(address);
  const outer = parse(base);
  if (!inner || !outer || inner.origin !== outer.origin) return false;
  const folder = outer.pathname.endsWith('/') ? outer.pathname : `${outer.pathname}/`;
  return `${inner.pathname}/`.startsWith(folder);
}

function parse(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}
