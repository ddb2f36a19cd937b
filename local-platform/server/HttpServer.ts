import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { HttpError, invalid, refuse } from './HttpError.ts';
import { isForThisComputer, isFromOwnPage } from './ownPages.ts';
import type { Platform } from './Platform.ts';
import { PlatformRequest } from './PlatformRequest.ts';
import type { Router } from './Router.ts';
import { sendBody } from './sendBody.ts';

const MAX_BODY = 60 * 1024 * 1024;
/** More than any document has. Functions that call themselves for each level must not fail when others read it. */
const MAX_LEVELS = 500;

interface Options {
  platform: Platform;
  router: Router;
  /** For tests: called before the routes; resolves to true when it has handled the request. */
  intercept?: (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;
  /** Handles requests that match no route, such as those for the files of the web page. */
  fallback: (request: IncomingMessage, response: ServerResponse) => void | Promise<void>;
}

/** Converts HTTP requests to platform requests, and the results of handlers to responses. */
export function createHttpServer({ platform, router, intercept, fallback }: Options) {
  const server = createServer(async (request, response) => {
    try {
      if (!isForThisComputer(request)) refuse('Use the name of this computer, "localhost" or an IP address.');
      allowOtherOrigins(request, response);
      if (request.method === 'OPTIONS') return void response.writeHead(204).end();
      if (isFromOwnPage(request) && (await intercept?.(request, response))) return undefined;
      await answer(request, response);
    } catch (error) {
      // The client has disconnected in the meantime.
      if (response.headersSent || response.destroyed) return void response.destroy();
      if (!(error instanceof HttpError)) console.error(error);
      const { status, body } =
        error instanceof HttpError ? error : new HttpError(500, { detail: 'The server has failed.' });
      // The rest of a rejected upload is not read, so the connection cannot be reused.
      if (status === 413) response.setHeader('connection', 'close');
      await sendBody(request, response, status, body);
    }
    return undefined;
  });

  async function answer(request: IncomingMessage, response: ServerResponse) {
    const origin = originOf(request);
    const url = addressOf(request, origin);
    const method = request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET');
    const { handler, params, isKnownPath } = router.match(method, url.pathname);
    if (!handler) {
      const isPage = method === 'GET' && !url.pathname.startsWith('/api/');
      if (isPage && !isKnownPath) return fallback(request, response);
      throw isKnownPath
        ? new HttpError(405, { detail: `Method "${method}" not allowed.` })
        : new HttpError(404, { detail: 'Not found.' });
    }
    if (!isFromOwnPage(request)) refuse('Other web pages cannot use the platform.');
    const rawBody = await readBody(request);
    const { headers } = request;
    const path = url.pathname;
    const body = parse(headers['content-type'], rawBody);
    const query = url.searchParams;
    const platformRequest = new PlatformRequest({
      platform,
      method,
      path,
      query,
      headers,
      body,
      rawBody,
      origin,
    });
    platformRequest.params = params;
    // A refused or failed request changes nothing. A handler that waits for something stores its changes one by one.
    const result = await platform.data.transaction(() => handler(platformRequest));
    for (const [name, value] of Object.entries(platformRequest.replyHeaders)) response.setHeader(name, value);
    const status = result === undefined && platformRequest.status === 200 ? 204 : platformRequest.status;
    return sendBody(request, response, status, result);
  }

  return server;
}

function originOf({ headers }: IncomingMessage) {
  const scheme = headers['x-forwarded-proto'] === 'https' ? 'https' : 'http';
  return `${scheme}://${headers.host ?? 'localhost'}`;
}

/** The requested URL; its path is guaranteed to be decodable. */
function addressOf(request: IncomingMessage, origin: string) {
  try {
    const url = new URL(request.url ?? '/', origin);
    decodeURIComponent(url.pathname);
    return url;
  } catch {
    throw new HttpError(400, { detail: 'The address is not valid.' });
  }
}

/** Enables CORS, because the page may be served from another origin, such as a development server. */
function allowOtherOrigins(request: IncomingMessage, response: ServerResponse) {
  const { origin } = request.headers;
  if (!origin) return;
  response.setHeader('vary', 'origin');
  if (!isFromOwnPage(request)) {
    // Embedded pages without an address have no origin either, and load the app's fonts.
    response.setHeader('access-control-allow-origin', '*');
    return;
  }
  response.setHeader('access-control-allow-origin', origin);
  response.setHeader('access-control-allow-credentials', 'true');
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    'authorization, account-id, access-token, refresh-token, accept-language, content-type, x-amz-target',
  );
  response.setHeader('access-control-expose-headers', 'x-set-cookie');
  response.setHeader('access-control-max-age', '600');
}

async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > MAX_BODY) throw new HttpError(413, { detail: 'The request is too large.' });
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

function parse(type = '', body: Buffer): unknown {
  if (!type.includes('json') || body.length === 0) return undefined;
  let value: unknown;
  try {
    value = JSON.parse(body.toString());
  } catch {
    invalid('The body is not valid JSON.');
  }
  if (isDeeperThan(MAX_LEVELS, value)) invalid('The body is nested too deeply.');
  if (hidesToString(value)) invalid('"toString" is not a valid key.');
  return value;
}

function isDeeperThan(levels: number, value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return levels === 0 || Object.values(value).some((part) => isDeeperThan(levels - 1, part));
}

/** Whether a value cannot be turned into a text: once stored, it would stop everybody who reads it. */
function hidesToString(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false;
  return Object.hasOwn(value, 'toString') || Object.values(value).some(hidesToString);
}
