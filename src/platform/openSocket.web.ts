import type { SocketRequest } from './openSocket.types';

let latestSocket: WebSocket | undefined;

/**
 * Opens a WebSocket for a member. Browsers send no headers of ours with it, only cookies, and a token must not
 * stand in an address: so it travels as a cookie that lives no longer than the handshake needs.
 */
export function openSocket({ address, accessToken, accountId }: SocketRequest): WebSocket {
  const attributes = `path=/; max-age=30; samesite=strict${location.protocol === 'https:' ? '; secure' : ''}`;
  document.cookie = `accessToken=${encodeURIComponent(accessToken)}; ${attributes}`;
  document.cookie = `account-id=${encodeURIComponent(accountId)}; ${attributes}`;
  const socket = new WebSocket(address, 'websocket');
  latestSocket = socket;
  const forget = () => {
    if (latestSocket !== socket) return; // A newer one may still need them.
    document.cookie = 'accessToken=; path=/; max-age=0';
    document.cookie = 'account-id=; path=/; max-age=0';
  };
  socket.addEventListener('open', forget);
  socket.addEventListener('close', forget);
  return socket;
}
