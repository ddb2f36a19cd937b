/*
 * Pushes changes over WebSockets to the members who may see them, and tracks who is online and who
 * is editing which record. accept turns an upgrade request into a client; its messages pass
 * through #receive to #handle, which sets its account, channels and presence. publish reaches
 * clients in the same account that have subscribed and pass the access check at that moment.
 * Editing is kept as watchers and announced through publish, while the list of online members is
 * sent directly. A client hears nothing of an account until it has entered it, on connecting or by
 * init_account.
 */
import type { IncomingMessage } from 'node:http';
import { unescape } from 'node:querystring';
import type { Duplex } from 'node:stream';
import { WebSocket, WebSocketServer } from 'ws';
import { Access } from '../access/Access.ts';
import { entryProblem } from '../access/entryProblem.ts';
import { newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { User } from '../data/types.ts';
import type { Tokens } from '../login/Tokens.ts';
import { memberOf } from '../members/memberOf.ts';

type Stream = 'entity-updates' | 'record-presence' | 'user-presence' | 'keep-alive';

/**
 * One open connection. A user with two browser tabs has two clients, each with its own channels.
 */
interface Client {
  socket: WebSocket;
  user: User;
  session: string;
  account: string;
  /** The member's id; empty until the client has announced its user. */
  member: string;
  isOnline: boolean;
  channels: Set<string>;
}

interface Message {
  stream?: Stream;
  payload?: { action?: string; action_data?: { [key: string]: unknown } };
}

/**
 * One client that is editing one record. The reference to the client lets its watchers be found
 * when the connection ends.
 */
interface Watcher {
  id: string;
  member_id: string;
  record_id: string;
  client: Client;
}

interface Update {
  account: string;
  channels: string[];
  action: string;
  /** A function returns what a member may see of it. */
  data: unknown;
  stream?: Stream;
  /** Excludes members who hear the channel, but do not see this entity. */
  isVisibleTo?: (access: Access) => boolean;
}

/** The open WebSockets with their subscriptions, and who is online or is editing a record. */
export class LiveUpdates {
  readonly #data: PlatformData;
  readonly #tokens: Tokens;
  readonly #server = new WebSocketServer({
    noServer: true,
    // Browsers close the connection unless the server selects one of their sub-protocols.
    handleProtocols: (protocols) => (protocols.has('websocket') ? 'websocket' : false),
  });
  readonly #clients = new Set<Client>();
  readonly #watchers = new Map<string, Watcher>();

  constructor(data: PlatformData, tokens: Tokens) {
    this.#data = data;
    this.#tokens = tokens;
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const token = this.#tokens.read(cookieOf(request, 'accessToken'));
    // The token alone is not enough: its session and user must still exist, and passed_code must
    // be set.
    const user =
      token?.passed_code && this.#data.sessions.get(token.session) && this.#data.users.get(token.sub);
    if (!token || !user) {
      // There is no response object for an upgrade, so the refusal is written to the socket as
      // plain HTTP.
      socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
      return;
    }
    this.#server.handleUpgrade(request, socket, head, (webSocket) => {
      const client: Client = {
        socket: webSocket,
        user,
        session: token.session,
        account: '',
        member: '',
        isOnline: false,
        channels: new Set(),
      };
      // The account comes from the header or else the cookie. If neither admits the user, the
      // client stays connected without an account and can send init_account later.
      this.#enter(client, String(request.headers['account-id'] ?? cookieOf(request, 'account-id') ?? ''));
      this.#clients.add(client);
      webSocket.on('message', (frame) => this.#receive(client, String(frame)));
      webSocket.on('close', () => this.#leave(client));
      // An error event without a listener would be thrown and could end the process.
      webSocket.on('error', () => webSocket.terminate());
    });
  }

  /** Pushes a change, as soon as it is stored, to all subscribers who may still see it, including its author. */
  publish({ account, channels, action, data, stream = 'entity-updates', isVisibleTo }: Update) {
    // Nearly all members get the same.
    const frames = new Map<unknown, string>();
    // Turns each distinct content into text once. The map goes by object identity, so a function
    // in data saves work only where it returns the same object again.
    const frameOf = (content: unknown) => {
      const frame =
        frames.get(content) ?? JSON.stringify({ stream, payload: { action, action_data: content } });
      frames.set(content, frame);
      return frame;
    };
    for (const client of this.#clients) {
      // Cheap checks come first, so access is worked out only for clients that have subscribed.
      const subscribed = channels.filter((channel) => client.channels.has(channel));
      if (client.account !== account || subscribed.length === 0) continue;
      const access = this.#accessOf(client);
      // One channel that the member may hear is enough, and the client gets a single frame even if
      // several match.
      const isHeard = subscribed.some((channel) => access?.hears(channel));
      if (!access || !isHeard || (isVisibleTo && !isVisibleTo(access))) continue;
      const frame = frameOf(typeof data === 'function' ? data(access) : data);
      // The text is already fixed here; only the sending waits until the data is stored.
      this.#data.whenStored(() => client.socket.send(frame));
    }
  }

  /** Drops all connections without a close frame, like a lost network. */
  cut() {
    for (const { socket } of this.#clients) socket.terminate();
  }

  /** Closes the connections of an expired session. */
  endSession(session: string) {
    for (const client of this.#clients)
      if (client.session === session) client.socket.close(4401, 'Session ended');
  }

  close() {
    this.cut();
    this.#server.close();
  }

  /**
   * Moves the client into an account. If the account is unknown or entry is denied, the client
   * keeps the state it had.
   */
  #enter(client: Client, slug: string) {
    const account = this.#data.accounts.get(slug);
    if (!account || entryProblem(this.#data, account, client.user)) return;
    client.account = account.id;
    client.member = memberOf(this.#data, account, client.user)?.id ?? '';
  }

  /** Asked again for each change, because access can be taken away while the connection is open. */
  #accessOf({ account: id, user }: Client) {
    const account = this.#data.accounts.get(id);
    return account && new Access(this.#data, account, memberOf(this.#data, account, user));
  }

  #leave(client: Client) {
    // Removed first, so that the messages below no longer go to the closed connection and its
    // member is not counted as online through it.
    this.#clients.delete(client);
    this.#stopWatching(client);
    if (client.isOnline) this.#tellWhoIsOnline(client.account);
  }

  #receive(client: Client, frame: string) {
    try {
      this.#handle(client, JSON.parse(frame) as Message);
    } catch {
      // Not one of the app's messages. Outside of a request, an error would end the process.
    }
  }

  #handle(client: Client, { stream, payload }: Message) {
    const values = payload?.action_data ?? {};
    if (stream === 'keep-alive') {
      client.socket.send(JSON.stringify({ stream: 'keep-alive', payload: { action: 'pong' } }));
    } else if (stream === 'user-presence') {
      // Only a client that has entered as a member counts as online. It stays so until the
      // connection ends.
      client.isOnline = client.member !== '';
      this.#tellWhoIsOnline(client.account);
    } else if (payload?.action === 'init_account') {
      this.#enter(client, String(values.account_id ?? ''));
    } else if (payload?.action === 'subscribe') {
      // Removals come first, so a channel named in both lists ends up subscribed.
      for (const channel of texts(values.remove)) client.channels.delete(channel);
      for (const channel of texts(values.add)) this.#subscribe(client, channel);
    } else if (payload?.action === 'record_edit_start') {
      this.#startWatching(client, String(values.record_id ?? ''));
    } else if (payload?.action === 'record_edit_finish') {
      this.#stopWatching(client, String(values.record_id ?? ''));
    }
  }

  /**
   * Adds the channel and, for the two kinds that show who is editing, answers with the present
   * watchers, because later updates only tell what changes. The channel is kept even if the member
   * may not hear it now, as publish checks this for each change.
   */
  #subscribe(client: Client, channel: string) {
    client.channels.add(channel);
    // 'edit-record-r1-modal' gives the record 'r1', and 'application-a1-presence' the application
    // 'a1'. Other channels give neither and get no answer.
    const record = /^edit-record-(.+)-modal$/.exec(channel)?.[1];
    const application = /^application-(.+)-presence$/.exec(channel)?.[1];
    const access = this.#accessOf(client);
    if ((!record && !application) || !access?.hears(channel)) return;
    // Leaves out watchers whose record is gone or is not visible to this member.
    const watchers = [...this.#watchers.values()].filter((watcher) => {
      const held = this.#data.records.get(watcher.record_id);
      const isWanted = record ? held?.id === record : held?.application_id === application;
      return held && isWanted && access.seesRecord(held);
    });
    const payload = { action: 'get_all', action_data: watchers.map(watcherEntry) };
    client.socket.send(JSON.stringify({ stream: 'record-presence', payload }));
  }

  /**
   * Registers the client as editing and tells the others. Non-members and members who cannot see
   * the record are ignored.
   */
  #startWatching(client: Client, record: string) {
    const held = this.#data.records.get(record);
    if (!client.member || !held || !this.#accessOf(client)?.seesRecord(held)) return;
    for (const watcher of this.#watchers.values()) {
      // A repeated start from the same connection adds nothing, so the record has one watcher per
      // client.
      if (watcher.client === client && watcher.record_id === record) return;
    }
    const watcher = { id: newId(), member_id: client.member, record_id: record, client };
    this.#watchers.set(watcher.id, watcher);
    this.#tellWatchers(client.account, record, 'entity_created', watcherEntry(watcher));
  }

  /**
   * Ends the editing of one record, or of all the client's records when none is given, as on
   * leaving. Deleting from a Map while iterating over it is allowed.
   */
  #stopWatching(client: Client, record?: string) {
    for (const watcher of this.#watchers.values()) {
      if (watcher.client !== client || (record && watcher.record_id !== record)) continue;
      this.#watchers.delete(watcher.id);
      this.#tellWatchers(client.account, watcher.record_id, 'entity_deleted', [watcher.id]);
    }
  }

  #tellWatchers(account: string, record: string, action: string, data: unknown) {
    const held = this.#data.records.get(record);
    const channels = [`edit-record-${record}-modal`, `application-${held?.application_id}-presence`];
    // A record that is gone cannot be checked any more, so its news is not held back for that
    // reason.
    const isVisibleTo = (access: Access) => !held || access.seesRecord(held);
    this.publish({ account, channels, action, data, stream: 'record-presence', isVisibleTo });
  }

  /**
   * Sends the full list and not a change, so clients can simply replace what they have. Access is
   * asked again, so somebody who is no longer a member drops out.
   */
  #tellWhoIsOnline(account: string) {
    const online = [...this.#clients].filter(
      (client) => client.account === account && client.isOnline && this.#accessOf(client)?.member,
    );
    // A member with several connections appears once, yet every one of these connections gets the
    // list.
    const ids = [...new Set(online.map((client) => client.member))];
    const frame = JSON.stringify({ stream: 'user-presence', payload: { online_members_ids: ids } });
    // A cut socket stays in the set until its close event arrives, so its state is checked before
    // sending.
    for (const { socket } of online) if (socket.readyState === WebSocket.OPEN) socket.send(frame);
  }
}

function cookieOf(request: IncomingMessage, name: string) {
  const cookies = (request.headers.cookie ?? '').split(/;\s*/);
  // The equals sign belongs to the search, so 'account-id' does not match a cookie whose name
  // merely starts that way.
  const cookie = cookies.find((text) => text.startsWith(`${name}=`));
  // Unlike decodeURIComponent, this unescape does not throw on malformed percent signs. A missing
  // cookie gives undefined.
  return cookie && unescape(cookie.slice(name.length + 1));
}

/**
 * Leaves out the client, which holds the socket and the session and must not be sent to others.
 */
function watcherEntry({ id, member_id, record_id }: Watcher) {
  return { id, member_id, record_id };
}

/**
 * Messages can contain anything: a value that is no list gives an empty one, and entries that are
 * not texts are dropped.
 */
function texts(value: unknown) {
  return Array.isArray(value) ? value.filter((item) => typeof item === 'string') : [];
}
