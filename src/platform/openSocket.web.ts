import type { SocketRequest } from './openSocket.types';

let latestSocket: WebSocket | undefined;

/**
 * Opens an authenticated WebSocket. Browsers send only cookies with it, no custom headers, and a token must not be
 * part of a URL: so it is sent as a cookie that is deleted after the handshake.
 */
export function openSocket({ address, accessToken, accountId }: SocketRequest): WebSocket {
  const attributes = `path=/; max-age=30; samesite=strict${location.protocol === 'https:' ? '; secure' : ''}`;
  document.cookie = `accessToken=${encodeURIComponent(accessToken)}; ${attributes}`;
  document.cookie = `account-id=${encodeURIComponent(accountId)}; ${attributes}`;
  const socket = new WebSocket(address, 'websocket');
  latestSocket = socket;
  const forget = () => {
    if (latestSocket !== socket) return; // A newer socket may still need the cookies.
    document.cookie = 'accessToken=; path=/; max-age=0';
    document.cookie = 'account-id=; path=/; max-age=0';
  };
  socket.addEventListener('open', forget);
  socket.addEventListener('close', forget);
  return socket;
}
