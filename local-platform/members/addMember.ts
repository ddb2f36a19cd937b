import { newId } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import { stampTime } from '../data/times.ts';
import type { Account, Member, User } from '../data/types.ts';
import { emptyRecord } from '../records/emptyRecord.ts';
import { notFound } from '../server/HttpError.ts';

interface Options {
  /** Undefined for somebody who was invited but has not signed up yet. */
  user?: User;
  email?: string;
  role: string;
  type?: string;
  status?: string;
  profile?: { [key: string]: unknown };
}

/** Adds a member to a workspace. */
export function addMember(data: PlatformData, account: Account, options: Options): Member {
  const { user, email = user?.email ?? '', role, type = '1', status = '1', profile = {} } = options;
  const application = data.applications.get(account.members_application) ?? notFound();
  const on = stampTime();
  const id = newId();
  const stamp = { by: id, on };
  const member: Member = {
    ...emptyRecord(application),
    id,
    first_created: stamp,
    last_updated: stamp,
    teams: [],
    profile_image: [],
    office_location: {},
    ...profile,
    user: user?.id ?? null,
    slug: user?.slug ?? '',
    email: [email],
    title: user ? `${user.first_name} ${user.last_name}`.trim() : email,
    full_name: fullName(user?.first_name ?? '', user?.last_name ?? ''),
    status: { value: status, updated_on: on },
    role,
    type,
  };
  data.records.put(member);
  return member;
}

export function fullName(first_name: string, last_name: string) {
  return { title: '', first_name, middle_name: '', last_name, sys_root: `${first_name} ${last_name}`.trim() };
}
