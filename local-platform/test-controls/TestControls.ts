import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { membersOf } from '../members/memberOf.ts';
import { createRecord, updateRecord } from '../records/changeRecords.ts';
import type { Mail, Platform } from '../server/Platform.ts';
import { sendBody } from '../server/sendBody.ts';

/** Changes the responses to the next matching requests. */
interface Rule {
  method?: string;
  /** A part of the URL, such as `records-for-report`; without it every request matches. */
  path?: string;
  /** The number of affected requests; by default one. */
  times?: number;
  delay?: number;
  status?: number;
  body?: unknown;
  /** Drops the connection instead of responding. */
  cut?: boolean;
}

interface Change {
  /** The e-mail address of the member who makes the change. */
  email: string;
  application: string;
  /** Undefined for a new record. */
  record?: string;
  values: { [slug: string]: unknown };
}

/** A live update that need not make sense. */
interface Push {
  channels: string[];
  action: string;
  data: unknown;
}

/** Failures, delays and changes by other members, triggered by tests through `/__test__/`. */
export class TestControls {
  isOffline = false;
  #rules: Rule[] = [];
  readonly #platform: Platform;
  readonly #mails: Mail[];
  readonly #seed: () => void;

  constructor(platform: Platform, mails: Mail[], seed: () => void) {
    this.#platform = platform;
    this.#mails = mails;
    this.#seed = seed;
  }

  intercept = async (request: IncomingMessage, response: ServerResponse) => {
    const [path = ''] = (request.url ?? '').split('?');
    const name = /^\/__test__\/([\w-]+)/.exec(path)?.[1];
    if (name) {
      const result = this.#command(name, await readJson(request));
      await sendBody(request, response, result === false ? 404 : 200, result ?? {});
      return true;
    }
    if (this.isOffline) {
      request.destroy();
      return true;
    }
    const rule = this.#take(request);
    if (rule?.delay) await wait(rule.delay);
    if (rule?.cut) request.destroy();
    else if (rule?.status) await sendBody(request, response, rule.status, rule.body);
    return rule?.cut === true || rule?.status !== undefined;
  };

  #take({ method, url = '' }: IncomingMessage) {
    const rule = this.#rules.find(
      (item) => (!item.method || item.method === method) && url.includes(item.path ?? ''),
    );
    if (!rule) return undefined;
    rule.times = (rule.times ?? 1) - 1;
    if (rule.times <= 0) this.#rules = this.#rules.filter((item) => item !== rule);
    return rule;
  }

  #command(name: string, body: unknown): unknown {
    const { data, live } = this.#platform;
    const commands: { [name: string]: () => unknown } = {
      /** Adds a rule for the next requests. */
      next: () => void this.#rules.push(body as Rule),
      clear: () => {
        this.#rules = [];
        this.isOffline = false;
      },
      /** Drops all requests and WebSockets until it is switched off again. */
      offline: () => {
        this.isOffline = (body as { offline?: boolean }).offline !== false;
        if (this.isOffline) live.cut();
      },
      'cut-sockets': () => live.cut(),
      'expire-sessions': () => {
        for (const { id } of data.sessions.all()) data.sessions.remove(id);
        live.cut();
      },
      reset: () => {
        this.#rules = [];
        this.isOffline = false;
        data.empty();
        this.#seed();
        live.cut();
      },
      change: () => this.#change(body as Change),
      /** To all workspaces. */
      push: () => {
        for (const { id } of data.accounts.all()) live.publish({ account: id, ...(body as Push) });
      },
      mails: () => this.#mails,
    };
    const command = commands[name];
    return command ? command() : false;
  }

  #change({ email, application: applicationId, record: recordId, values }: Change) {
    const { data, live } = this.#platform;
    const application = data.applications.get(applicationId);
    const account = data.accounts.get(application?.account);
    const member = account && membersOf(data, account).find((item) => item.email.includes(email));
    if (!application || !account || !member) return false;
    const actor = { data, live, account, member };
    const record = data.records.get(recordId);
    return record
      ? updateRecord(actor, application, record, values)
      : createRecord(actor, application, values);
  }
}

async function readJson(request: IncomingMessage): Promise<unknown> {
  let text = '';
  for await (const chunk of request) text += String(chunk);
  return text ? JSON.parse(text) : {};
}
