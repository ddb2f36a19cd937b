import { vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { TagModel } from '@/model/records/TagModel';
import { stores } from '@/stores/stores';
import { PlatformData } from '../../../local-platform/data/PlatformData.ts';
import type { Application, RecordData } from '../../../local-platform/data/types.ts';
import { fieldsRegistry } from '../../../local-platform/fields/registry.ts';
import { membersOf } from '../../../local-platform/members/memberOf.ts';
import { presentRecord } from '../../../local-platform/records/computedValues.ts';
import { seed } from '../../../local-platform/seed/seed.ts';
import type { PlatformRequest } from '../../../local-platform/server/PlatformRequest.ts';

/** No value, and one that the type cannot have: it may be left from before the field's type was changed. */
const unusual = [null, 'odd'];
/** More than a rating's scale, and an amount with more digits than a number holds. */
export const unusualNumbers = [9, '-12345678901234567.899'];

/** Only the rules of a language sort these. */
const names = ['Łukasz 10', 'Zoe', 'Äbi', 'Łukasz 9', 'abel'];

/** The demo workspace, on the platform and in the app's stores: to compare how both answer the same question. */
export function seedPlatform() {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-14T02:30:00Z') });
  const data = new PlatformData();
  seed(data);
  const account = data.accounts.get('northstar')!;
  const clients = data.applications.find(({ name }) => name === 'Clients')!;
  for (const [index, name] of names.entries()) {
    const client = data.records.group(clients.id)[index]!;
    const contact = { ...(client.contact as object), title: String(index + 3) };
    data.records.update(client.id, { title: name, contact });
    const member = data.records.group(account.members_application)[index]!;
    data.records.update(member.id, { full_name: { first_name: name, last_name: '', sys_root: name } });
  }
  const { id: userId } = data.users.find((one) => one.email.startsWith('demo@'))!;
  const user = data.users.update(userId, { timezone: 'America/New_York' });
  const access = { seesRecord: () => true };
  const request = { data, account, user, access } as unknown as PlatformRequest;
  UserTimezone.default().setUseTimezone(user.timezone);
  const members = membersOf(data, account);
  stores.memberStore.setMembers(
    members.map((member) => ({ ...member, fullName: member.full_name }) as unknown as MemberModel),
  );
  stores.memberStore.currentMemberId = members.find((member) => member.user === user.id)!.id;
  stores.fieldsRegistryStore.setFieldsRegistry(fieldsRegistry());
  stores.tagsStore.setTags(data.tags.all().map((tag) => ({ ...tag, records: [] }) as unknown as TagModel));
  const applications = data.applications.filter((one) => one.account === account.id && !one.system);
  for (const { id } of applications)
    stores.recordStore.addRelatedRecords(data.records.all() as unknown as RecordModel[], id);
  return { data, request, applications };
}

/** Some records of a table as the app receives them, followed by some with unusual values in one field. */
export function sampleRecords(
  data: PlatformData,
  application: Application,
  slug: string,
  others: unknown[] = [],
): RecordData[] {
  const records = data.records
    .group(application.id)
    .slice(0, 40)
    .map((record) => presentRecord(data, record));
  const [first] = records as [RecordData];
  return [
    ...records,
    ...[...unusual, ...others].map((value) => ({ ...first, id: String(value), [slug]: value })),
  ];
}

/** The field and the parts of its value that can have conditions and orders of their own. */
export function addressesOf({ slug, field_type: type, params }: FieldModel) {
  const target = params.target_field_structure?.field_type ?? type;
  const stampParts = slug === 'first_created' ? ['by', 'on'].map((part) => [`${slug}.${part}`, type]) : [];
  const parts = (params.nested ?? []).map((part) => [`${slug}.${part.slug}`, part.field_type]);
  return [[slug, target], ...parts, ...stampParts] as [string, FieldType][];
}
