import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';
import { hostname } from 'node:os';

const computer = hostname()
  .toLowerCase()
  .replace(/\.local$/, '');
const names = ['localhost', computer, `${computer}.local`];

/**
 * Whether a request was sent to an address of this computer. Other web pages could reach the platform by a name of
 * their own that leads here, and browsers would take it for a part of them.
 */
export function isForThisComputer({ headers }: IncomingMessage) {
  const host = hostOf(headers);
  return names.includes(host) || isIP(host.replace(/^\[(.*)\]$/, '$1')) !== 0;
}

/** Whether a request comes from a page of the app, or from no page: phones send no origin. */
export function isFromOwnPage({ headers }: Pick<IncomingMessage, 'headers'>) {
  return headers.origin === undefined || isOwnPage(headers.origin, headers);
}

/** Another port of the same computer may serve a page of the app: the development server, and the embedded pages. */
export function isOwnPage(address: string, headers: IncomingMessage['headers']) {
  const host = URL.parse(address)?.hostname;
  return host !== undefined && [hostOf(headers), 'localhost', '127.0.0.1'].includes(host);
}

function hostOf({ host }: IncomingMessage['headers']) {
  return URL.parse(`http://${host}`)?.hostname ?? '';
}
