/*
 * Builds a data file that looks like a workspace after long use, to be opened by a platform
 * afterwards. It seeds the demo data, then adds one wide table and a notification for each of its
 * records, all through the same `PlatformData`. Ids of the records are computed from their
 * numbers, which lets links and notifications name a record without looking it up. The file is
 * closed at the end, so the caller can hand it on.
 */
import { makeField } from '../local-platform/applications/newApplication.ts';
import { newId } from '../local-platform/data/ids.ts';
import { PlatformData } from '../local-platform/data/PlatformData.ts';
import { membersOf } from '../local-platform/members/memberOf.ts';
import { rankOf } from '../local-platform/records/emptyRecord.ts';
import { ago } from '../local-platform/seed/dates.ts';
import { WORKSPACE } from '../local-platform/seed/people.ts';
import { seed } from '../local-platform/seed/seed.ts';
import { SolutionBuilder } from '../local-platform/seed/SolutionBuilder.ts';

const RECORDS = 20_000;
const NOTIFICATIONS = 20_000;
const DAYS = 5 * 365;

/** Fills a data file with the demo workspace, a table "Orders" of 125 fields, and notifications of five years. */
export function fillFiveYears(dataFile: string) {
  const data = new PlatformData(dataFile);
  seed(data);
  data.transaction(() => {
    // The orders come first, because the notifications carry the id of their table.
    const orders = addOrders(data);
    notifyMember(data, orders);
  });
  data.close();
}

/**
 * The same number gives the same id each time, 24 characters long: 1 becomes a 6, 22 zeros and a
 * 1, and 255 ends in "ff".
 */
const idOf = (number: number) => `6${number.toString(16).padStart(23, '0')}`;

function addOrders(data: PlatformData): string {
  const account = data.accounts.get(WORKSPACE)!;
  const [solution] = data.solutions.group(WORKSPACE);
  const builder = new SolutionBuilder(data, { account, members: membersOf(data, account) }, solution!);
  const texts = Array.from({ length: 110 }, (_, index) => `text${index}`);
  const table = builder.table('Orders', 'database', [
    makeField('title', 'Title', 'recordtitlefield', { primary: true, required: true }),
    makeField('related', 'Related orders', 'linkedrecordfield', { entries_allowed: 'multiple' }),
    ...texts.map((slug) => makeField(slug, slug, 'textfield')),
  ]);
  // The linked field points to its own table, whose id is known only once the builder has made it.
  // The structure is therefore stored a second time, with the link filled in.
  const structure = table.structure.map((field) =>
    field.slug === 'related'
      ? { ...field, params: { ...field.params, linked_application: table.id } }
      : field,
  );
  data.applications.update(table.id, { structure });
  // The report shows seven fields, while each record holds values for all 110 texts.
  const fields = ['title', 'related', ...texts.slice(0, 5)];
  builder.report(table, 'All Orders', { fields });

  // One record from the builder supplies the properties that are not set below. It is removed from
  // the store at once, so that just the numbered orders remain, while the object still serves as
  // their pattern.
  const first = builder.record(table, { title: '' });
  data.records.remove(first.id);
  // Each order links to the next and the last to the first: 1 to 2, and 20,000 to (20,000 %
  // 20,000) + 1 = 1. Titles are padded to five digits, so they sort as text in the order of their
  // numbers.
  for (let number = 1; number <= RECORDS; number++) {
    data.records.put({
      ...first,
      ...Object.fromEntries(texts.map((slug) => [slug, `${slug} of ${number}`])),
      id: idOf(number),
      autonumber: number,
      ranking: { default: rankOf(number) },
      title: `Order ${String(number).padStart(5, '0')}`,
      related: [idOf((number % RECORDS) + 1)],
    });
  }
  return table.id;
}

/**
 * Spreads the notifications evenly: number 1 passes about 0.09 to `ago`, number 10,000 passes
 * 912.5 and the last one 1,825. The workspace needs at least two members, one who receives and one
 * who acts. `NOTIFICATIONS` must not exceed `RECORDS`, or the last targets would have ids that no
 * order has.
 */
function notifyMember(data: PlatformData, application: string) {
  const [member, colleague] = membersOf(data, data.accounts.get(WORKSPACE)!);
  for (let number = 1; number <= NOTIFICATIONS; number++) {
    data.notifications.put({
      id: newId(),
      account: WORKSPACE,
      member: member!.id,
      actor_id: colleague!.id,
      action: 'assigned',
      datetime: ago((number / NOTIFICATIONS) * DAYS),
      read: true,
      target: {
        target_type: 'record',
        target_id: idOf(number),
        target_extra: { application_id: application },
      },
      parameters: {},
    });
  }
}
