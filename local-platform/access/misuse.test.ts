import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
/** Sees what all members see, and administers a workspace of their own. */
let guest: TestMember;
/** A table in the guest's own workspace. */
let ownTable = '';

beforeAll(async () => {
  platform = await startPlatform({ port: 0 });
  guest = await TestMember.signedIn(platform, 'nora.whitfield@kavroplenx.test');
  guest.workspace = (await guest.register('accounts.Account/CreateAccount', { name: 'Own' })).body.slug;
  const { applications } = (await guest.rest('POST', 'solutions/', {})).body;
  ownTable = `applications/${applications[0].id}/`;
});
afterAll(() => platform.close());

test.each(['id', 'application_id', 'ranking', 'toString', '__proto__'])(
  'no field replaces what a record has under "%s"',
  async (slug) => {
    const field = { slug, label: 'Mine', field_type: 'textfield', params: {} };
    expect((await guest.rest('POST', `${ownTable}add_field_at/`, { field })).status).toBe(400);
  },
);
