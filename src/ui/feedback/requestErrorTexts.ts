const textOf = (value: unknown): string[] => {
  if (Array.isArray(value)) return value.flatMap(textOf);
  return typeof value === 'object' || value === undefined || value === '' ? [] : [String(value)];
};

/** The server's own error message; empty strings when the response has none that a member can read. */
export function requestErrorTexts(body: unknown): { title: string; message: string } {
  // A gateway responds with an HTML page; a lost connection has no response.
  if (typeof body !== 'object' || body === null) return { title: '', message: '' };
  const { code, msg } = body as { code?: unknown; msg?: unknown };
  return {
    title: textOf(code).join(' '),
    message: typeof msg === 'string' && msg !== '' ? msg : Object.values(body).flatMap(textOf).join('. '),
  };
}
