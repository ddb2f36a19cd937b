import { copyApplications } from '../applications/copyApplications.ts';
import { newId, replaceIds } from '../data/ids.ts';
import type { Solution } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { emptySolution } from './emptySolution.ts';

interface Options {
  name: string;
  withRecords: boolean;
  withComments?: boolean;
}

/** Copies a solution with its applications and tags, and optionally its records. */
export function copySolution(actor: Actor, source: Solution, { name, ...options }: Options) {
  const { data, account } = actor;
  // Within a workspace, the copy goes on using the shared tags.
  const tags = data.tags.group(source.id).filter((tag) => !tag.is_shared || source.account !== account.id);
  const { logo_color, logo_icon, description } = source;
  const created = emptySolution(actor);
  const owners = [...new Set([...created.permissions.owners, ...source.permissions.owners])];
  // What only some members see, the others must not see in a copy.
  const permissions = source.account === account.id ? { ...source.permissions, owners } : created.permissions;
  const solution = { ...created, name, logo_color, logo_icon, description, permissions };
  const ids = new Map([[source.id, solution.id], ...tags.map(({ id }): [string, string] => [id, newId()])]);
  data.solutions.put(solution);
  for (const tag of tags) data.tags.put(replaceIds(tag, ids));
  const tables = data.applications.group(source.id).filter(({ system }) => !system);
  const { copies } = copyApplications(actor, tables, { ...options, ids });
  return { solution, applications: copies };
}
