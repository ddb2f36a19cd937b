/*
 * Builds the default values of a solution without storing them; `copySolution`, for one, replaces
 * some and then puts the result into the data. Under `all_members`, `accessTo` lets guests only
 * view.
 */
import { newId, newSlug } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { Solution } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';

/** A new solution, owned by its creator and open to all members. */
export function emptySolution({ account, member }: Actor): Solution {
  // Taken once, so that `created` and `updated` are equal.
  const now = stampTime();
  return {
    id: newId(),
    account: account.id,
    slug: newSlug(),
    name: '',
    description: { data: {}, html: '' },
    logo_color: '#3A86FF',
    logo_icon: 'fan',
    hidden: false,
    permissions: { level: 'all_members', members: [], teams: [], owners: [member.id] },
    created: now,
    created_by: member.id,
    updated: now,
    updated_by: member.id,
    delete_date: null,
    deleted_by: null,
  };
}
