/** Whatever would make one id lead to another path. Addresses lose tabs and line breaks, so ".\t." is "..". */
const UNSAFE_ID = /^(\.|%2e){0,2}$|[/\\?#\s\p{Cc}]|%2f|%5c/iu;

class UnsafeIdError extends Error {
  constructor() {
    super('An id must be one plain segment of a path');
    this.name = 'UnsafeIdError';
  }
}

/**
 * Writes ids into a path: path`${solutionId}/duplicate/`. Ids come from links and stored data too, so one that
 * is not a plain segment is refused.
 */
export function path(texts: TemplateStringsArray, ...ids: (string | number)[]): string {
  return String.raw({ raw: texts }, ...ids.map(safeId));
}

function safeId(id: string | number): string {
  const text = String(id);
  if (UNSAFE_ID.test(text)) throw new UnsafeIdError();
  return text;
}
