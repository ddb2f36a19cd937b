import type { PlatformRequest } from './PlatformRequest.ts';

/** Returns the JSON body of the response; undefined for an empty response. */
export type Handler = (request: PlatformRequest) => unknown;

interface OpenRoute {
  method: string;
  beginning: string;
  handler: Handler;
}

interface Route {
  method: string;
  segments: string[];
  /** Sort key by specificity: fixed segments come before parameters, and earlier segments matter most. */
  rank: string;
  handler: Handler;
}

/** Wraps the handler of each added route; `route` is its method and path. */
type Wrap = (route: string, handler: Handler) => Handler;

/** Matches paths such as `applications/:application/records/`; `files/*` matches everything below it. */
export class Router {
  readonly #routes: Map<number, Route[]>;
  readonly #open: OpenRoute[];
  readonly #prefix: string;
  readonly #wrap: Wrap;

  constructor(
    routes = new Map<number, Route[]>(),
    open: OpenRoute[] = [],
    prefix = '',
    wrap: Wrap = (_, handler) => handler,
  ) {
    this.#routes = routes;
    this.#open = open;
    this.#prefix = prefix;
    this.#wrap = wrap;
  }

  /** The same router with a prefix for all added paths, and a wrapper for their handlers. */
  under(prefix: string, wrap: Wrap) {
    return new Router(this.#routes, this.#open, this.#prefix + prefix, wrap);
  }

  get = (path: string, handler: Handler) => this.#add('GET', path, handler);
  post = (path: string, handler: Handler) => this.#add('POST', path, handler);
  put = (path: string, handler: Handler) => this.#add('PUT', path, handler);
  patch = (path: string, handler: Handler) => this.#add('PATCH', path, handler);
  delete = (path: string, handler: Handler) => this.#add('DELETE', path, handler);

  /**
   * The handler and path parameters. Without a handler, `isKnownPath` tells whether the path exists for another method.
   */
  match(method: string, path: string) {
    const segments = split(path);
    let isKnownPath = false;
    for (const route of this.#routes.get(segments.length) ?? []) {
      if (!route.segments.every((part, index) => part.startsWith(':') || part === segments[index])) continue;
      isKnownPath = true;
      if (route.method !== method) continue;
      const params: { [name: string]: string } = {};
      route.segments.forEach((part, index) => {
        if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(segments[index] ?? '');
      });
      return { handler: route.handler, params, isKnownPath };
    }
    const open = this.#open.find(
      (route) => route.method === method && path.startsWith(`/${route.beginning}`),
    );
    if (open)
      return {
        handler: open.handler,
        params: { rest: path.slice(open.beginning.length + 1) },
        isKnownPath: true,
      };
    return { handler: undefined, params: {}, isKnownPath };
  }

  #add(method: string, path: string, handle: Handler) {
    const handler = this.#wrap(`${method} ${path}`, handle);
    if (path.endsWith('*')) {
      this.#open.push({ method, beginning: this.#prefix + path.slice(0, -1), handler });
      return;
    }
    const segments = split(this.#prefix + path);
    const rank = segments.map((part) => (part.startsWith(':') ? '1' : '0')).join('');
    const routes = this.#routes.get(segments.length) ?? [];
    routes.push({ method, segments, rank, handler });
    routes.sort((a, b) => a.rank.localeCompare(b.rank));
    this.#routes.set(segments.length, routes);
  }
}

function split(path: string) {
  return path.split('/').filter((part) => part !== '');
}
