import type { Member, Solution } from '../data/types.ts';
import { membersOf } from '../members/memberOf.ts';
import { reloadMyWork } from '../my-work/changeWork.ts';
import { notify } from '../notifications/notify.ts';
import { isSame } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { publishNewSolution } from '../solutions/publishSolution.ts';
import { Access } from './Access.ts';

/** Makes a change of permissions, teams or roles, and tells the members who see other solutions after it than before. */
export function changeAccess<Result>(actor: Actor, change: () => Result): Result {
  const { data, account } = actor;
  const solutionsOf = (member: Member) => {
    const access = new Access(data, account, member);
    const seen = data.solutions.group(account.id).filter((solution) => access.seesSolution(solution));
    return seen.map(({ id }) => id);
  };
  const before = new Map(membersOf(data, account).map((member) => [member.id, solutionsOf(member)]));
  const result = change();
  for (const member of membersOf(data, account)) {
    const old = before.get(member.id) ?? [];
    const current = solutionsOf(member);
    if (!isSame(old, current)) reloadMyWork(actor, [member.id]);
    for (const id of old) {
      if (!current.includes(id)) tell(actor, member, id, 'solution_remove_permission');
    }
    for (const id of current) {
      if (old.includes(id)) continue;
      publishNewSolution(actor, data.solutions.get(id) as Solution, [member]);
      tell(actor, member, id, 'solution_grant_permission');
    }
  }
  return result;
}

function tell(actor: Actor, member: Member, id: string, action: string) {
  const { name, permissions } = actor.data.solutions.get(id) as Solution;
  const access = permissions.members.find(({ entity }) => entity === member.id)?.access ?? 'full_access';
  const target = { target_type: 'solution', target_id: id, target_extra: {} };
  notify(actor, member.id, action, { target, parameters: { access, solution_name: name } });
}
