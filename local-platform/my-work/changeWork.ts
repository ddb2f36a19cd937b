import { membersOf } from '../members/memberOf.ts';
import { isSame } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { recordWork } from './recordWork.ts';

/** Stores a change of a record or its comments, and reloads My Work of the members for whom it differs after it. */
export function changeWork<Result>(actor: Actor, recordId: string, store: () => Result): Result {
  const shownTo = () => {
    const work = new Map<string, object[]>();
    for (const { last_updated: _, ...item } of recordWork(actor.data, actor.data.records.get(recordId))) {
      work.set(item.assigned_to, [...(work.get(item.assigned_to) ?? []), item]);
    }
    return work;
  };
  const before = shownTo();
  const result = store();
  const after = shownTo();
  const members = new Set([...before.keys(), ...after.keys()]);
  reloadMyWork(
    actor,
    [...members].filter((id) => !isSame(before.get(id), after.get(id))),
  );
  return result;
}

/** Makes the app load My Work again: for these members, or for everybody after a change of many records. */
export function reloadMyWork(
  { data, live, account }: Actor,
  members = membersOf(data, account).map(({ id }) => id),
) {
  live.publish({
    account: account.id,
    channels: members.map((id) => `my-work-${id}`),
    action: 'reload_my_work',
    data: { type: 'my_work' },
  });
}
