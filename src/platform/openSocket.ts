import type { SocketRequest } from './openSocket.types';

interface DeviceSocket {
  new (address: string, protocol: string, options: { headers: Record<string, string> }): WebSocket;
}

/** Opens a WebSocket with authentication headers, which are sent to this address only. */
export function openSocket({ address, accessToken, accountId }: SocketRequest): WebSocket {
  const Socket = WebSocket as unknown as DeviceSocket;
  return new Socket(address, 'websocket', {
    headers: {
      Cookie: `accessToken=${accessToken}`,
      'account-id': accountId,
      'Content-Type': 'application/json',
    },
  });
}
