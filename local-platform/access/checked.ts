import { refuse } from '../server/HttpError.ts';
import type { Handler } from '../server/Router.ts';
import type { Condition } from './conditions.ts';
import { rules } from './rules.ts';

/** Checks the access rule of a route before its handler runs. A route without a rule cannot be added. */
export function checked(route: string, handler: Handler): Handler {
  const isAllowed = (rules as { [route: string]: Condition | undefined })[route];
  if (!isAllowed) throw new Error(`Nobody may send "${route}" yet: add it to access/rules.ts`);
  return (request) => (isAllowed(request) ? handler(request) : refuse());
}
