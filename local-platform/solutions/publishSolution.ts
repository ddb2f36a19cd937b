import type { Solution } from '../data/types.ts';
import { membersOf } from '../members/memberOf.ts';
import type { Actor } from '../server/Actor.ts';
import { isVisible, isVisibleToMember } from './access.ts';

/** The active members who can see a solution. */
export function countMembers({ data, account }: Pick<Actor, 'data' | 'account'>, solution: Solution) {
  return membersOf(data, account).filter(
    (member) => member.status.value === '1' && isVisible(data, solution, member),
  ).length;
}

export function publishNewSolution(actor: Actor, solution: Solution) {
  const { data, account, live } = actor;
  const members_count = countMembers(actor, solution);
  live.publish({
    account: account.id,
    channels: channels(actor),
    action: 'entity_created',
    data: { type: 'solution', entity: { ...solution, members_count, last_access: null } },
    isVisibleTo: isVisibleToMember(data, solution),
  });
}

export function publishSolutionChange(
  actor: Actor,
  solution: Solution,
  changes: Partial<Solution> & { members_count?: number },
) {
  const { data, account, live } = actor;
  live.publish({
    account: account.id,
    channels: channels(actor),
    action: 'entity_changed',
    data: { type: 'solution', update: { id: solution.id, ...changes } },
    isVisibleTo: isVisibleToMember(data, solution),
  });
}

function channels({ data, account }: Actor) {
  return ['solutions', ...membersOf(data, account).map((member) => `solution-${member.id}`)];
}
