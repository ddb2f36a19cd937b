/*
 * Turns a handler's result into bytes, compresses longer texts if the client accepts it, and ends
 * the response. Headers set beforehand steer this: the content type decides between JSON and plain
 * text, and an existing content encoding prevents another compression.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { encodingFor } from './encodings.ts';

const MIN_COMPRESSED = 1400;

/** Sends a JSON response, or the string or bytes of a handler that has set its own content type. */
export async function sendBody(
  request: IncomingMessage,
  response: ServerResponse,
  status: number,
  body: unknown,
) {
  response.statusCode = status;
  // Just `undefined` means empty: `null` is sent as the JSON text `null`.
  if (body === undefined) return void response.end();
  const type = String(response.getHeader('content-type') ?? 'application/json; charset=utf-8');
  const isJson = type.startsWith('application/json');
  const content = Buffer.isBuffer(body) ? body : Buffer.from(isJson ? JSON.stringify(body) : String(body));
  response.setHeader('content-type', type);
  if (!response.hasHeader('cache-control')) response.setHeader('cache-control', 'no-store');
  const isText = /json|text|javascript|svg/.test(type);
  const isCompressed = response.hasHeader('content-encoding');
  const encoding =
    isText && !isCompressed && content.length > MIN_COMPRESSED ? encodingFor(request) : undefined;
  if (!encoding) return send(request, response, content);
  response.setHeader('content-encoding', encoding.name);
  return send(request, response, await encoding.compress(content));
}

function send(request: IncomingMessage, response: ServerResponse, content: Buffer) {
  // Measured after compression, in bytes rather than characters. A HEAD request gets the same
  // length, but no body.
  response.setHeader('content-length', content.length);
  response.end(request.method === 'HEAD' ? undefined : content);
}
