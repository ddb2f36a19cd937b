/*
 * Checks the routes for reports with two members: an admin who changes things and a colleague who
 * watches or has fewer rights. All tests share one platform and one application, while each gets a
 * report of its own. Rights that a test sets remain for those after it, so their order matters.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { Report } from '../data/types.ts';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let admin: TestMember;
let colleague: TestMember;
let solution: string;
let application: string;
let report: string;

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  admin = await TestMember.signedIn(platform);
  colleague = await TestMember.signedIn(platform, 'marcus.okafor@kavroplenx.test');
  const { id, applications } = (await admin.rest('POST', 'solutions/', {})).body;
  [solution, application] = [id, applications[0].id];
});
afterAll(() => platform.close());
beforeEach(async () => {
  // The admin makes it, without asking for privacy, so it starts out visible to the colleague.
  report = (await admin.rest('POST', 'reports/', { application, label: 'Plan' })).body.id;
});

test('a view that becomes private disappears for colleagues, and comes back with its new content', async () => {
  await colleague.listen(`solution-${solution}-report`);
  const show = async (isPublic: boolean) => {
    // Forgets the pushes of the round before, so that each result covers one switch and the rename
    // after it.
    colleague.pushes.length = 0;
    await admin.rest('POST', `reports/${report}/visibility/`, { public: isPublic });
    await admin.rest('PATCH', `reports/${report}/`, { label: `Public: ${isPublic}` });
    return colleague.received();
  };
  // The list must match in length, too: the rename of the view, by then private, must not reach
  // the colleague.
  expect(await show(false)).toMatchObject([{ action: 'entity_deleted', action_data: { id: report } }]);
  // The view is published before this round renames it, so it arrives with the label it got while
  // it was private.
  const label = 'Public: false';
  // The change of visibility and the rename are pushed as well, so this looks for one push among
  // several.
  expect(await show(true)).toContainEqual(
    expect.objectContaining({
      action: 'entity_created',
      action_data: { type: 'report', entity: expect.objectContaining({ id: report, label }) },
    }),
  );
});

test('a table has one first view, and a changed part of a view leaves the others', async () => {
  await admin.rest('POST', 'reports/set_default/', { id: report });
  const reports: Report[] = await admin.get(`reports/?application=${application}`);
  // Compares the whole list, so a second default view would fail, too.
  expect(reports.filter((item) => item.is_default).map(({ id }) => id)).toEqual([report]);
  const { state } = reports.find(({ id }) => id === report)!;
  const rowSizeWindow = { size: 'large' };
  const changed = await admin.rest('PATCH', `reports/${report}/`, { state: { rowSizeWindow } });
  // The state read before the change proves that the other windows were neither lost nor reset.
  expect(changed.body.state).toEqual({ ...state, rowSizeWindow });
});

test('whoever may only look at a table adds views for themselves, whatever they send', async () => {
  const members = [{ entity: (await colleague.get('current-member/')).id, access: 'viewer' }];
  // From here on the colleague may only view the solution.
  await admin.rest('PUT', `solutions/${solution}/permissions/`, { level: 'advanced', members });
  // Asks for a public view that names somebody else: neither wish may be granted.
  const sent = { application, is_private: false, private_member: 'somebody' };
  const own = (await colleague.rest('POST', 'reports/', sent)).body.id as string;
  const listed: Report[] = await admin.get(`reports/?application=${application}`);
  // Even the admin must not find it, which shows that it was stored as private.
  expect(listed.map(({ id }) => id)).not.toContain(own);
});

test.each(['singleselectfield', 'linkedrecordfield'])(
  'a view does not store what others delete while it is edited: %s',
  async (field_type) => {
    const records = `applications/${application}/records/`;
    // Both ids serve as values of a link and as ids of choices, so one test body covers both types
    // of field.
    const [gone, kept] = [await admin.send('POST', records, {}), await admin.send('POST', records, {})];
    await admin.send('DELETE', `${records}${gone.id}/`);
    // Each type reads its own setting here. For the select, "gone" is unknown because it is not
    // among the choices; for the link, because its record was deleted.
    const params = { choices: [{ label: 'Kept', value: kept.id }], linked_application: application };
    const field = { slug: field_type, label: field_type, field_type, params };
    await admin.send('POST', `applications/${application}/add_field_at/`, { field });
    const windowOf = (one: unknown, several: unknown) => ({
      new_filters: {
        operator: 'and',
        conditions: [
          { field: field_type, comparison: 'is', value: one },
          { field: field_type, comparison: 'is_any_of', value: several },
        ],
      },
    });
    const state = { filterWindow: windowOf(gone.id, [gone.id, kept.id]) };
    const { body } = await admin.rest('PATCH', `reports/${report}/`, { state });
    // A single value that is gone becomes null and its condition stays; a list loses just that
    // item.
    expect(body.state.filterWindow).toEqual(windowOf(null, [kept.id]));
  },
);
