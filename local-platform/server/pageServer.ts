import { request as send, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

/** A proxy for the development server, which rebuilds the page after each change. */
export function pageServer(address: string) {
  const forward = (request: IncomingMessage) =>
    // As a path: a whole address there would lead to another server of this computer.
    send(address, {
      path: request.url,
      method: request.method,
      headers: { ...request.headers, host: new URL(address).host, origin: address },
    });

  return {
    answer(request: IncomingMessage, response: ServerResponse) {
      const forwarded = forward(request);
      forwarded.on('response', (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
      });
      forwarded.on('error', () =>
        response.writeHead(502).end('The page is not ready yet: try again in a moment.'),
      );
      request.pipe(forwarded);
    },

    /** Forwards the WebSocket for hot reloading. */
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const forwarded = forward(request);
      forwarded.on('upgrade', (answer, server, firstBytes) => {
        const headers = Object.entries(answer.headers).map(([name, value]) => `${name}: ${String(value)}`);
        socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('\r\n')}\r\n\r\n`);
        socket.write(firstBytes);
        server.write(head);
        server.pipe(socket).pipe(server);
        server.on('error', () => socket.destroy());
        socket.on('error', () => server.destroy());
      });
      forwarded.on('error', () => socket.destroy());
      forwarded.end();
    },
  };
}
