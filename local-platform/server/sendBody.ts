import type { IncomingMessage, ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const compress = promisify(gzip);
const MIN_COMPRESSED = 1400;

/** Sends a JSON response, or the string or bytes of a handler that has set its own content type. */
export async function sendBody(
  request: IncomingMessage,
  response: ServerResponse,
  status: number,
  body: unknown,
) {
  response.statusCode = status;
  if (body === undefined) return void response.end();
  const type = String(response.getHeader('content-type') ?? 'application/json; charset=utf-8');
  const isJson = type.startsWith('application/json');
  const content = Buffer.isBuffer(body) ? body : Buffer.from(isJson ? JSON.stringify(body) : String(body));
  response.setHeader('content-type', type);
  if (!response.hasHeader('cache-control')) response.setHeader('cache-control', 'no-store');
  const isText = /json|text|javascript|svg/.test(type);
  const isAccepted = /\bgzip\b/.test(String(request.headers['accept-encoding'] ?? ''));
  if (isText && isAccepted && content.length > MIN_COMPRESSED) {
    response.setHeader('content-encoding', 'gzip');
    return send(request, response, await compress(content, { level: 1 }));
  }
  return send(request, response, content);
}

function send(request: IncomingMessage, response: ServerResponse, content: Buffer) {
  response.setHeader('content-length', content.length);
  response.end(request.method === 'HEAD' ? undefined : content);
}
