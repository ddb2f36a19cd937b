/** Matches ids that could change the path. URL parsers drop tabs and line breaks, so that ".\t." becomes "..". */
const UNSAFE_ID = /^(\.|%2e){0,2}$|[/\\?#\s\p{Cc}]|%2f|%5c/iu;

class UnsafeIdError extends Error {
  constructor() {
    super('An id must be one plain segment of a path');
    this.name = 'UnsafeIdError';
  }
}

/**
 * Inserts ids into a path: path`${solutionId}/duplicate/`. Ids also come from links and stored data, so those that
 * are not a plain path segment throw an error.
 */
export function path(texts: TemplateStringsArray, ...ids: (string | number)[]): string {
  return String.raw({ raw: texts }, ...ids.map(safeId));
}

function safeId(id: string | number): string {
  const text = String(id);
  if (UNSAFE_ID.test(text)) throw new UnsafeIdError();
  return text;
}
