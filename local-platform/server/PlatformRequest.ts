import type { IncomingHttpHeaders } from 'node:http';
import { Access } from '../access/Access.ts';
import { entryProblem } from '../access/entryProblem.ts';
import type { Member, User } from '../data/types.ts';
import type { TokenContent } from '../login/Tokens.ts';
import { memberOf } from '../members/memberOf.ts';
import type { Actor } from './Actor.ts';
import { HttpError } from './HttpError.ts';
import type { Platform } from './Platform.ts';

interface Options {
  platform: Platform;
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: unknown;
  rawBody: Buffer;
  /** The scheme and host by which the client reached the platform. */
  origin: string;
}

/** A request with its user, member and workspace. */
export class PlatformRequest {
  readonly platform: Platform;
  readonly method: string;
  readonly path: string;
  readonly query: URLSearchParams;
  readonly headers: IncomingHttpHeaders;
  body: unknown;
  readonly rawBody: Buffer;
  readonly origin: string;
  readonly replyHeaders: { [name: string]: string | string[] } = {};
  params: { [name: string]: string } = {};
  status = 200;
  #token: TokenContent | undefined;
  #access: Access | undefined;

  constructor(options: Options) {
    this.platform = options.platform;
    this.method = options.method;
    this.path = options.path;
    this.query = options.query;
    this.headers = options.headers;
    this.body = options.body;
    this.rawBody = options.rawBody;
    this.origin = options.origin;
  }

  get data() {
    return this.platform.data;
  }

  get live() {
    return this.platform.live;
  }

  /** The body as an object; an empty object when it is anything else. */
  get values() {
    const { body } = this;
    return (typeof body === 'object' && body !== null && !Array.isArray(body) ? body : {}) as {
      [key: string]: unknown;
    };
  }

  text(name: string) {
    const value = this.values[name];
    return typeof value === 'string' ? value : '';
  }

  header(name: string) {
    const value = this.headers[name];
    return Array.isArray(value) ? value[0] : value;
  }

  /** The content of the access token, if it is valid and its session has not ended. */
  get token() {
    if (this.#token) return this.#token;
    const text = /^Bearer (.+)$/i.exec(this.header('authorization') ?? '')?.[1];
    const token = this.platform.tokens.read(text);
    if (token && this.data.sessions.get(token.session)) this.#token = token;
    return this.#token;
  }

  get signedInUser(): User | undefined {
    const user = this.token?.passed_code ? this.data.users.get(this.token.sub) : undefined;
    return user?.is_registered ? user : undefined;
  }

  get user(): User {
    return this.signedInUser ?? unauthorized();
  }

  get account() {
    const { user } = this;
    const slug = this.header('account-id') ?? user.default_account;
    const account = this.data.accounts.get(slug);
    const problem = entryProblem(this.data, account, user);
    if (!account || problem) throw new HttpError(403, problem);
    return account;
  }

  /** The signed-in user's member in the workspace. */
  get member(): Member {
    const member = memberOf(this.data, this.account, this.user);
    if (!member) throw new HttpError(403, { detail: 'This workspace can only be looked at.' });
    return member;
  }

  /** What the user may do in the workspace. */
  get access(): Access {
    this.#access ??= new Access(this.data, this.account, memberOf(this.data, this.account, this.user));
    return this.#access;
  }

  get actor(): Actor {
    return { data: this.data, live: this.live, account: this.account, member: this.member };
  }

  /** The requested fields, in either spelling of the query parameter. */
  get fields() {
    return [...this.query.getAll('fields'), ...this.query.getAll('fields[]')];
  }

  /** Reduces an item to the requested fields; without any it returns the whole item. */
  project<Item extends object>(item: Item): Partial<Item> {
    const { fields } = this;
    if (fields.length === 0) return item;
    const entries = fields
      .filter((field) => field in item)
      .map((field) => [field, item[field as keyof Item]]);
    return Object.fromEntries(entries) as Partial<Item>;
  }
}

function unauthorized(): never {
  throw new HttpError(401, { detail: 'Authentication credentials were not provided or have expired.' });
}
