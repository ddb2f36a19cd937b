/** Throw it in a route handler to send an error response. */
export class HttpError extends Error {
  readonly status: number;
  readonly body: unknown;

  /**
   * The message holds the status and body as text, while the server builds its response from the
   * two fields.
   */
  constructor(status: number, body: unknown) {
    super(`${status} ${JSON.stringify(body)}`);
    this.status = status;
    this.body = body;
  }
}

export function notFound(): never {
  throw new HttpError(404, { detail: 'Not found.' });
}

export function refuse(detail = 'You do not have permission to perform this action.'): never {
  throw new HttpError(403, { detail });
}

/**
 * A string is wrapped as `detail`; an object becomes the body unchanged, for instance with one key
 * per field.
 */
export function invalid(body: string | { [field: string]: unknown }): never {
  throw new HttpError(400, typeof body === 'string' ? { detail: body } : body);
}
