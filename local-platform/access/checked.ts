import { refuse } from '../server/HttpError.ts';
import type { Handler } from '../server/Router.ts';
import { bodyKeys } from './bodyKeys.ts';
import type { Condition } from './conditions.ts';
import { rules } from './rules.ts';

/**
 * Before a route's handler runs, reduces the body to the keys that the request may have, and checks the access rule. A
 * route without a rule cannot be added.
 */
export function checked(route: string, handler: Handler): Handler {
  const isAllowed = (rules as { [route: string]: Condition | undefined })[route];
  if (!isAllowed) throw new Error(`Nobody may send "${route}" yet: add it to access/rules.ts`);
  const keys =
    (bodyKeys as { [route: string]: (typeof bodyKeys)[keyof typeof bodyKeys] | undefined })[route] ?? [];
  return (request) => {
    if (request.body !== undefined) {
      const known = new Set(typeof keys === 'function' ? keys(request) : keys);
      request.body = Array.isArray(request.body)
        ? request.body.map((item: unknown) => withKeys(item, known))
        : withKeys(request.body, known);
    }
    return isAllowed(request) ? handler(request) : refuse();
  };
}

function withKeys(value: unknown, known: ReadonlySet<string>): unknown {
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).filter(([key]) => known.has(key)));
}
