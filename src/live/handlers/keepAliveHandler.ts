import { SpecificHandlers, Stream } from '../WebSocketMessage';
import { webSocketClient } from '../webSocketClient';
import type { HandlerEntry } from '../wsMessageHandler';

export const keepAliveHandler: HandlerEntry[] = [
  [
    ({ stream }) => {
      if (stream === Stream.keepAlive) webSocketClient.scheduleKeepAlive();
    },
    SpecificHandlers.keepAlive,
  ],
];
