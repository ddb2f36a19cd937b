/*
 * Calls the socket client's keep-alive scheduling for each message of the keep-alive stream and
 * does nothing for other streams.
 */
import { webSocketClient } from '../webSocketClient';
import { SpecificHandlers, Stream } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const keepAliveHandler: HandlerEntry[] = [
  [
    ({ stream }) => {
      if (stream === Stream.keepAlive) webSocketClient.scheduleKeepAlive();
    },
    SpecificHandlers.keepAlive,
  ],
];
