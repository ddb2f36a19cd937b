import { expect, test, vi } from 'vitest';
import { SpecificHandlers, Stream, WebsocketAction, WebsocketType } from './WebSocketMessage';
import { MessageDispatcher } from './wsMessageHandler';

const commentCreated = [Stream.entityUpdates, WebsocketAction.entityCreated, WebsocketType.comment] as const;

function createDispatcher() {
  const dispatcher = new MessageDispatcher();
  const calls: string[] = [];
  const log = (name: string) => () => void calls.push(name);
  const receive = (message: unknown) => {
    calls.length = 0;
    dispatcher.onMessage({ data: typeof message === 'string' ? message : JSON.stringify(message) });
    return [...calls];
  };
  return { dispatcher, log, receive };
}

function created(type?: string) {
  return { stream: 'entity-updates', payload: { action: 'entity_created', action_data: { type } } };
}

test('a message goes to the handlers of its type, one without a type to the specific ones', () => {
  const { dispatcher, log, receive } = createDispatcher();
  dispatcher.addHandler([log('comment'), ...commentCreated]);
  dispatcher.addHandler([log('watchers'), SpecificHandlers.allRecordWatchers]);
  dispatcher.addHandler([log('online'), SpecificHandlers.onlineMembers]);

  expect(receive(created('comment'))).toEqual(['comment']);
  expect(receive(created('unheard of'))).toEqual([]);
  expect(receive(created())).toEqual(['watchers', 'online']);
  expect(receive({ stream: 'record-presence', payload: { action: 'get_all', action_data: [] } })).toEqual([
    'watchers',
    'online',
  ]);
  for (const text of ['not JSON', 'null', '"text"']) expect(receive(text)).toEqual([]);
});

test('handlers under different keys all run; removing one leaves the others', () => {
  const { dispatcher, log, receive } = createDispatcher();
  dispatcher.addHandler([log('replaced'), ...commentCreated]);
  dispatcher.addHandler([log('store'), ...commentCreated]);
  const undo = dispatcher.addHandler([log('other'), ...commentCreated, 'other']);
  expect(receive(created('comment'))).toEqual(['store', 'other']);
  undo();
  expect(receive(created('comment'))).toEqual(['store']);
});

test('a handler that fails does not stop the next message', () => {
  const { dispatcher, log, receive } = createDispatcher();
  const undo = dispatcher.addHandler([
    vi.fn().mockImplementation(() => {
      throw new Error();
    }),
    ...commentCreated,
  ]);
  expect(receive(created('comment'))).toEqual([]);
  undo();
  dispatcher.addHandler([log('next'), ...commentCreated]);
  expect(receive(created('comment'))).toEqual(['next']);
});
