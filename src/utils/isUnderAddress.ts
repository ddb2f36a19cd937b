/** Whether a URL has the same origin as another and a path below it. False for an invalid URL. */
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
