import { dayTime } from '../data/times.ts';
import type { Application, Member, RecordData } from '../data/types.ts';
import { timeZoneOf } from '../members/timeZoneOf.ts';
import { dueDateOf } from '../my-work/recordWork.ts';
import { createDateContext, shownDay, type StoredDate } from '../records/dateConditions.ts';
import { idList } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';
import { namedPeople } from './namedPeople.ts';
import { notify } from './notify.ts';

export interface RecordChange {
  application: Application;
  /** Undefined for a new record. */
  before?: RecordData;
  next: RecordData;
  /** The changed fields. */
  slugs: string[];
}

/** Notifies members of what a save gives them, where it mentions them, and of changes to what they follow. */
export function tellOfChanges(actor: Actor, changes: RecordChange[]) {
  const { teams_application, members_application } = actor.account;
  // Whoever makes a change knows of it.
  const told = new Set([actor.member.id]);
  for (const change of changes) {
    const { id } = change.application;
    if (id === teams_application) tellTeam(actor, change);
    else if (id === members_application) tellMember(actor, change);
    else for (const member of tellNamed(actor, change)) told.add(member);
  }
  // Followers hear once of each save, however many of their records it changes.
  for (const { application, before, slugs } of changes) {
    const isChanged = slugs.some((slug) => slug !== 'followed_by');
    if (before && isChanged && !application.system) tellFollowers(actor, before, 'field_update', told);
  }
}

export function tellFollowers(
  actor: Actor,
  record: RecordData,
  action: string,
  told = new Set([actor.member.id]),
) {
  for (const follower of idList(record.followed_by).filter((id) => !told.has(id))) {
    notify(actor, follower, action, { target: targetOf(record) });
    told.add(follower);
  }
}

function targetOf({ id, application_id }: RecordData) {
  return { target_type: 'record', target_id: id, target_extra: { application_id, record_id: id } };
}

/** Tells those whom a record names newly, and returns them. */
function tellNamed(actor: Actor, { application, before, next, slugs }: RecordChange) {
  const { structure } = application;
  const due = dueDateOf(structure, next)?.to_date as StoredDate | undefined;
  const told: string[] = [];
  for (const field of structure.filter(({ slug }) => slugs.includes(slug))) {
    const held = namedPeople(actor, field, before?.[field.slug]);
    for (const naming of namedPeople(actor, field, next[field.slug], due)) {
      const same = held.find(({ place, action }) => place === naming.place && action === naming.action);
      const known = [actor.member.id, ...(same?.people ?? [])];
      for (const member of new Set(naming.people.filter((id) => !known.includes(id)))) {
        const parameters = { ...naming.parameters, due_date: dayFor(actor, member, naming.due) };
        notify(actor, member, naming.action, { target: targetOf(next), parameters });
        told.push(member);
      }
    }
  }
  return told;
}

/** The text of a notification names a day, which depends on the receiver's time zone. */
function dayFor({ data }: Actor, memberId: string, due: StoredDate | undefined) {
  const member = data.records.get(memberId) as Member | undefined;
  const day = due && member ? shownDay(due, createDateContext(timeZoneOf(data, member))) : Number.NaN;
  return Number.isNaN(day) ? null : dayTime(new Date(day));
}

function tellTeam(actor: Actor, { before, next }: RecordChange) {
  const inTeam = (team: RecordData | undefined) => [...idList(team?.members), ...idList(team?.owners)];
  const held = [actor.member.id, ...inTeam(before)];
  for (const member of new Set(inTeam(next).filter((id) => !held.includes(id)))) {
    const target = { target_type: 'api', target_id: '', target_extra: {} };
    notify(actor, member, 'add_to_team', { target, parameters: { team_ids: [next.id] } });
  }
}

/** Notifies members of changes to their profile by somebody else. */
function tellMember(actor: Actor, { before, next, slugs }: RecordChange) {
  if (!before || next.id === actor.member.id) return;
  notify(actor, next.id, 'profile_update', { target: targetOf(next), parameters: { fields: slugs } });
}
