/*
 * Announces new and changed solutions to live subscribers. Both publishing functions pass `live`
 * the sender's account, a list of channels and a visibility test built on `seesSolution`. The
 * member count rests on the same test, so it agrees with who can see the solution.
 */
import { Access } from '../access/Access.ts';
import type { Member, Solution } from '../data/types.ts';
import { isActive, membersOf } from '../members/memberOf.ts';
import type { Actor } from '../server/Actor.ts';

/** @param members those who did not see the solution before; by default everybody */
export function publishNewSolution(actor: Actor, solution: Solution, members?: Member[]) {
  const { account, live } = actor;
  // One entity goes to many receivers, while a last visit belongs to a single member, so it is
  // sent as null.
  const entity = { ...solution, members_count: countMembers(actor, solution), last_access: null };
  // An empty `members` list addresses no channel; only a missing one falls back to everybody.
  live.publish({
    account: account.id,
    channels: members?.map(ownChannel) ?? channels(actor),
    action: 'entity_created',
    data: { type: 'solution', entity },
    isVisibleTo: (access) => access.seesSolution(solution),
  });
}

export function publishSolutionChange(
  actor: Actor,
  solution: Solution,
  changes: Partial<Solution> & { members_count?: number },
) {
  const { account, live } = actor;
  live.publish({
    account: account.id,
    channels: channels(actor),
    action: 'entity_changed',
    data: { type: 'solution', update: { id: solution.id, ...changes } },
    isVisibleTo: (access) => access.seesSolution(solution),
  });
}

/** The active members with access to a solution. */
export function countMembers({ data, account }: Pick<Actor, 'data' | 'account'>, solution: Solution) {
  return membersOf(data, account).filter(
    (member) => isActive(member) && new Access(data, account, member).seesSolution(solution),
  ).length;
}

function channels({ data, account }: Actor) {
  // Inactive members get a channel too; only the count leaves them out.
  return ['solutions', ...membersOf(data, account).map(ownChannel)];
}

function ownChannel({ id }: Member) {
  return `solution-${id}`;
}
