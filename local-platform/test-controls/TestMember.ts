import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { RunningPlatform } from '../startPlatform.ts';

interface Push {
  stream: string;
  payload: { action?: string; action_data?: Record<string, never>; online_members_ids?: string[] };
}

/** A simulated member: signs in, sends requests and receives live updates. */
export class TestMember {
  readonly pushes: Push[] = [];
  tokens = { access: '', refresh: '' };
  workspace: string;
  #url: string;
  #socket: WebSocket | undefined;

  constructor(platform: Pick<RunningPlatform, 'url'>, workspace = 'northstar') {
    this.#url = platform.url;
    this.workspace = workspace;
  }

  static async signedIn(
    platform: Pick<RunningPlatform, 'url'>,
    email = 'demo@kavroplenx.test',
    workspace?: string,
  ) {
    const member = new TestMember(platform, workspace);
    const reply = await member.enterPassword(email, 'Demo-1234');
    const { IdToken, RefreshToken } = reply.body.AuthenticationResult;
    member.tokens = { access: IdToken, refresh: RefreshToken };
    return member;
  }

  enterPassword(email: string, password: string) {
    return this.#send('POST', '/identity/', {
      headers: {
        'content-type': 'application/x-amz-json-1.1',
        'x-amz-target': 'AWSCognitoIdentityProviderService.InitiateAuth',
      },
      body: { AuthFlow: 'USER_PASSWORD_AUTH', AuthParameters: { USERNAME: email, PASSWORD: password } },
    });
  }

  /** Calls the registration service, such as `login.Login/Complete`. */
  register(operation: string, body: object = {}, withPair = false) {
    const { access, refresh } = this.tokens;
    const own = access ? { authorization: `Bearer ${access}` } : undefined;
    const headers = withPair ? { 'access-token': access, 'refresh-token': refresh } : own;
    return this.#send('POST', `/authentication/kavroplenx.${operation}`, { headers, body });
  }

  rest(method: string, path: string, body?: unknown) {
    const headers = { authorization: `Bearer ${this.tokens.access}`, 'account-id': this.workspace };
    return this.#send(method, `/api/v1/${path}`, { headers, body });
  }

  async get(path: string) {
    return (await this.rest('GET', path)).body;
  }

  /** A request that must succeed; returns the response's body. */
  async send(method: string, path: string, body?: unknown) {
    const answer = await this.rest(method, path, body);
    if (answer.status >= 300) throw new Error(`${method} ${path}: ${JSON.stringify(answer.body)}`);
    return answer.body;
  }

  async listen(...channels: string[]) {
    const socket = new WebSocket(`${this.#url.replace('http', 'ws')}/socket`, 'websocket', {
      headers: { cookie: `accessToken=${this.tokens.access}`, 'account-id': this.workspace },
    });
    this.#socket = socket;
    socket.on('message', (frame) => this.pushes.push(JSON.parse(String(frame))));
    await once(socket, 'open');
    this.tell('entity-updates', 'subscribe', { add: channels, remove: [] });
    await this.#settled();
  }

  tell(stream: string, action: string, action_data?: object) {
    this.sendFrame(JSON.stringify({ stream, payload: { action, action_data } }));
  }

  sendFrame(text: string) {
    this.#socket?.send(text);
  }

  /** All live updates that were sent before this call. */
  async received() {
    await this.#settled();
    return this.pushes.filter(({ stream }) => stream !== 'keep-alive').map(({ payload }) => payload);
  }

  async disconnect() {
    this.#socket?.terminate();
    await this.closed();
  }

  async closed() {
    if (this.#socket && this.#socket.readyState !== WebSocket.CLOSED) await once(this.#socket, 'close');
  }

  /** Messages arrive in order, so when the answer to a ping has arrived, so has everything sent before it. */
  async #settled() {
    if (!this.#socket) return;
    const answer = new Promise<void>((resolve) => {
      const wait = (frame: unknown) => {
        if (!String(frame).includes('keep-alive')) return;
        this.#socket?.off('message', wait);
        resolve();
      };
      this.#socket?.on('message', wait);
    });
    this.tell('keep-alive', 'ping');
    await answer;
  }

  async #send(method: string, path: string, options: { headers?: Record<string, string>; body?: unknown }) {
    const reply = await fetch(this.#url + path, {
      method,
      headers: { 'content-type': 'application/json', ...options.headers },
      body: options.body === undefined ? undefined : JSON.stringify(options.body),
    });
    const text = await reply.text();
    return { status: reply.status, headers: reply.headers, body: text ? JSON.parse(text) : undefined };
  }
}
