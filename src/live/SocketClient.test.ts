/*
 * Tests `SocketClient` with fake timers and a `FakeSocket` in place of a real connection. Each
 * opened socket is added to `sockets`, so its length counts the attempts to connect. The tests
 * steer the client through `address` and `accountId`, through the events they fire on a socket,
 * and by moving the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SocketClient } from './SocketClient';

class FakeSocket {
  readyState = 0;
  sent: { stream: string; payload: { action: string; action_data?: unknown } }[] = [];
  closedWith: number | undefined;
  accountId: string;
  onopen: (() => void) | undefined;
  onmessage: ((event: { data: unknown }) => void) | undefined;
  onerror: (() => void) | undefined;
  onclose: ((event: { code: number }) => void) | undefined;

  constructor(accountId: string) {
    this.accountId = accountId;
  }

  send(text: string) {
    this.sent.push(JSON.parse(text));
  }

  /**
   * Only records the code and fires no `onclose`, unlike `drop`. A socket whose `closedWith` is
   * undefined was therefore not closed by the client.
   */
  close(code: number) {
    this.readyState = 3;
    this.closedWith = code;
  }

  open() {
    // Must be set before `onopen` runs: the client checks it in `send`, and would otherwise queue
    // its opening messages instead of sending them.
    this.readyState = 1;
    this.onopen?.();
  }

  drop(code: number) {
    this.readyState = 3;
    this.onclose?.({ code });
  }

  get pings() {
    return this.sent.filter(({ payload }) => payload.action === 'ping').length;
  }
}

let sockets: FakeSocket[];
let address: string | null;
let accountId: () => Promise<string>;
const onMessage = vi.fn();
const onOpen = vi.fn();
const onRefused = vi.fn();

function createClient() {
  return new SocketClient({
    // Reads the variable at each call, so a test can change the address after the client was
    // created.
    getAddress: () => address,
    getAccountId: () => accountId(),
    getAccessToken: () => 'token',
    openSocket(request) {
      sockets.push(new FakeSocket(request.accountId));
      return sockets.at(-1) as unknown as WebSocket;
    },
    onMessage,
    onOpen,
    onRefused,
  });
}

const message = (name: string) => ({ stream: 'entity-updates', payload: { action: name } });
/**
 * Looked up at each call, so after a reconnect it is the new socket.
 */
const last = () => sockets.at(-1)!;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  sockets = [];
  address = 'wss://socket';
  accountId = async () => 'w1';
});

afterEach(() => {
  vi.useRealTimers();
});

test('messages wait for a workspace with an address, then follow the opening ones in order', async () => {
  const client = createClient();
  address = null;
  await client.initWebSockets();
  client.send(message('first'));
  client.send(message('second'));
  expect(sockets).toHaveLength(0);

  address = 'wss://socket';
  await client.resetWs();
  last().open();
  // The ping comes last because it was queued too: the client calls `keepAlive` while the socket
  // is still connecting, after `first` and `second` were put in the queue.
  expect(last().sent.map(({ stream, payload }) => `${stream} ${payload.action}`)).toEqual([
    'entity-updates init_account',
    'entity-updates subscribe',
    'record-presence init_account',
    'record-presence subscribe',
    'entity-updates first',
    'entity-updates second',
    'keep-alive ping',
  ]);
  expect(last().sent[0]!.payload.action_data).toEqual({ account_id: 'w1' });
  expect(onOpen).toHaveBeenCalledOnce();
});

test.each([
  { what: 'an error', lose: (socket: FakeSocket) => socket.onerror?.(), attempts: 1 },
  { what: 'a dropped connection', lose: (socket: FakeSocket) => socket.drop(1006), attempts: 1 },
  { what: 'a server that restarts', lose: (socket: FakeSocket) => socket.drop(1012), attempts: 1 },
  { what: 'a normal closure', lose: (socket: FakeSocket) => socket.drop(1000), attempts: 0 },
  {
    what: 'an error with its close',
    // Both events ask for a reconnect, but the second finds the timer already running, which
    // leaves one attempt.
    lose(socket: FakeSocket) {
      socket.onerror?.();
      socket.drop(1006);
    },
    attempts: 1,
  },
])('$what leads to $attempts new attempts after a second', async ({ lose, attempts }) => {
  const client = createClient();
  await client.resetWs();
  last().open();
  lose(last());
  await vi.advanceTimersByTimeAsync(999);
  expect(sockets).toHaveLength(1);
  // Ends at 15,999 ms. The second socket, begun at 1,000 ms and never opened, would itself be
  // replaced at 21,000 ms and spoil the count.
  await vi.advanceTimersByTimeAsync(15_000);
  expect(sockets).toHaveLength(1 + attempts);
});

test('during a long outage it retries each second and queues only one ping', async () => {
  const client = createClient();
  await client.resetWs();
  for (let attempt = 1; attempt <= 5; attempt += 1) {
    last().drop(1006);
    await vi.advanceTimersByTimeAsync(1000);
    expect(sockets).toHaveLength(attempt + 1);
  }
  last().open();
  // Six sockets were begun and each called `keepAlive`, which adds no ping while one is still
  // queued.
  expect(last().pings).toBe(1);
});

test('a socket closed by sign-out stays closed, and its late events do nothing', async () => {
  const client = createClient();
  await client.resetWs();
  const socket = last();
  socket.open();
  socket.onmessage?.({ data: 'in time' });
  // Starts the reconnect timer, which `close` then has to cancel.
  socket.drop(1006);
  client.close();
  expect(socket.closedWith).toBe(1000);
  // The handlers compare their socket with the client's current one, which `close` has unset.
  socket.onerror?.();
  socket.onmessage?.({ data: 'late' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sockets).toHaveLength(1);
  expect(onMessage.mock.calls).toEqual([[{ data: 'in time' }]]);
  client.send(message('waits'));
  expect(client.pendingMessages).toContainEqual(message('waits'));
});

test('overlapping resets leave one open socket, of the workspace entered last', async () => {
  const client = createClient();
  const answers: ((id: string) => void)[] = [];
  // Keeps each lookup pending, so that the test decides in which order the answers arrive.
  accountId = () => new Promise((resolve) => answers.push(resolve));
  const resets = [client.resetWs(), client.resetWs(), client.resetWs()];
  // The newest attempt is answered first. The answers for `w1` and `w2` then find a later
  // generation and open nothing.
  answers[2]!('w3');
  answers[0]!('w1');
  answers[1]!('w2');
  await Promise.all(resets);
  expect(
    sockets.filter(({ closedWith }) => closedWith === undefined).map((socket) => socket.accountId),
  ).toEqual(['w3']);
  expect(client.accountId).toBe('w3');
});

test('each keep-alive message is followed by one ping, whatever was reset before', async () => {
  const client = createClient();
  await client.resetWs();
  last().open();
  // Its timer must not outlive the reset below, or the new socket would get an additional ping.
  client.scheduleKeepAlive();
  await client.resetWs();
  last().open();
  client.scheduleKeepAlive();
  client.scheduleKeepAlive();
  await vi.advanceTimersByTimeAsync(9_999);
  // This is the ping sent on opening. The two calls above share one timer, which fires at 10,000
  // ms.
  expect(last().pings).toBe(1);
  await vi.advanceTimersByTimeAsync(1000);
  expect(last().pings).toBe(2);
  expect(sockets[0]!.pings).toBe(1);
});

test('a connection on which pings are no longer answered is replaced', async () => {
  const client = createClient();
  await client.resetWs();
  last().open();
  for (let answer = 1; answer <= 5; answer += 1) {
    client.scheduleKeepAlive();
    // An answer allows 10 s until the next ping and 20 s for its reply, 30 s in all. Answers 25 s
    // apart arrive in time; after the last one, the 5 s below use up the rest.
    await vi.advanceTimersByTimeAsync(25_000);
  }
  expect(sockets).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sockets).toHaveLength(2);
  expect(sockets[0]!.closedWith).toBe(1000);
});

test('a connection that was lost while the app was away is replaced after five seconds', async () => {
  const client = createClient();
  await client.resetWs();
  last().open();
  client.scheduleKeepAlive();
  client.check();
  // This answer replaces the five-second limit set by `check` with the usual ten-second wait, so
  // nothing happens within 9 s.
  client.scheduleKeepAlive();
  await vi.advanceTimersByTimeAsync(9000);
  expect(sockets).toHaveLength(1);
  client.check();
  await vi.advanceTimersByTimeAsync(5000);
  expect(sockets).toHaveLength(2);
});

test('messages in quick succession are handled together, unless the connection was closed meanwhile', async () => {
  const client = createClient();
  await client.resetWs();
  const handled: unknown[] = [];
  onMessage.mockImplementation(({ data }) => void handled.push(data));
  const receive = (data: string) => last().onmessage?.({ data });
  ['a', 'b', 'c'].forEach(receive);
  expect(handled).toEqual(['a']);
  await vi.advanceTimersByTimeAsync(100);
  expect(handled).toEqual(['a', 'b', 'c']);
  // Held back for the next burst. By then `close` has unset the current socket, so the message is
  // dropped.
  receive('of the last workspace');
  client.close();
  await vi.advanceTimersByTimeAsync(100);
  expect(handled).toHaveLength(3);
});

test('refused connections are told once, until one opens', async () => {
  const client = createClient();
  await client.resetWs();
  last().open();
  // The first drop hits a socket that had opened, which is no refusal. The second is the first
  // refusal, and the later ones stay silent.
  for (const told of [0, 1, 1, 1]) {
    last().drop(1006);
    expect(onRefused).toHaveBeenCalledTimes(told);
    await vi.advanceTimersByTimeAsync(1000);
  }
  // Opening resets the note that a refusal was told, so the next failed attempt counts again.
  last().open();
  last().drop(1006);
  await vi.advanceTimersByTimeAsync(1000);
  last().drop(1006);
  expect(onRefused).toHaveBeenCalledTimes(2);
});

test.each([
  { what: 'never opens', begin: () => {}, expected: 2 },
  { what: 'opens, but answers nothing', begin: () => last().open(), expected: 2 },
  {
    what: 'was closed for good',
    begin() {
      last().open();
      last().drop(1000);
    },
    expected: 1,
  },
])('a new connection that $what: $expected sockets after 20 seconds', async ({ begin, expected }) => {
  await createClient().resetWs();
  begin();
  // The limit of 20 s runs from the connection attempt, and opening does not extend it. A normal
  // closure clears the timer, so that case stays at one socket.
  await vi.advanceTimersByTimeAsync(19_999);
  expect(sockets).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(sockets).toHaveLength(expected);
});
