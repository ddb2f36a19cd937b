import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

let platform: RunningPlatform;
let member: TestMember;
const mails: string[] = [];

beforeAll(async () => {
  platform = await startPlatform({ port: 0, onMail: ({ text }) => mails.push(text) });
  member = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

const file = { id: 'cv', handle: 'cv', metadata: { filename: 'cv.pdf' } };
const away = { status: 'Away', emoji: '🏝' };

test.each([
  { saved: { title: 'Partner' }, shown: { job_title: 'Partner' } },
  { saved: { first_name: 'Sandy' }, shown: { title: 'Sandy Morgan', full_name: { first_name: 'Sandy' } } },
  { saved: { linkedin: 'https://linkedin.com/in/a' }, shown: { linkedin: ['https://linkedin.com/in/a'] } },
  { saved: { linkedin: '' }, shown: { linkedin: [] } },
  { saved: { biography: file }, shown: { biography: [file] } },
  { saved: { locale: 'de-DE', timezone: 'Asia/Tokyo' }, shown: { locale: 'de-DE', timezone: 'Asia/Tokyo' } },
  { saved: { timezone: 'Mars/Base' }, shown: { timezone: 'UTC' } }, // only a newer device knows it
  { saved: { cover_template: '3' }, shown: { cover_template: '3' } },
  { saved: { location_city: 'Faro' }, shown: { office_location: { location_city: 'Faro' } } },
  {
    saved: { location_point: { coordinates: [-7.93, 37.02] } },
    shown: { office_location: { location_latitude: 37.02, location_longitude: -7.93 } },
  },
  { saved: { dob: '1990-05-01' }, shown: { dob: { date: '1990-05-01T00:00:00Z', include_time: false } } },
  { saved: { availability_status: away }, shown: { availability_status: away } },
])('colleagues see $saved of a profile', async ({ saved, shown }) => {
  await member.rest('PATCH', 'users/me/', saved);
  expect(await member.get('current-member/')).toMatchObject(shown);
});

test('colleagues see the phone numbers of a profile', async () => {
  const phone = { phone_country: 'US', phone_number: '503 555 0212' };
  await member.rest('PUT', 'user_phones/bulk_update/', [phone]);
  expect((await member.get('current-member/')).phone).toMatchObject([phone]);
});

test('a profile is the same in each workspace: in a new one, by invitation, and after a change', async () => {
  const email = 'priya.raman@kavroplenx.test';
  const priya = await TestMember.signedIn(platform, email);
  const profile = { title: 'Diver', profile_image: file, timezone: 'Asia/Tokyo' };
  await priya.send('PATCH', 'users/me/', { ...profile, availability_status: away });
  const { slug: made } = (await priya.register('accounts.Account/CreateAccount', { name: 'Own' })).body;

  const { slug: joined } = (await member.register('accounts.Account/CreateAccount', { name: 'Harbour' }))
    .body;
  const host = await TestMember.signedIn(platform, undefined, joined);
  await host.send('POST', 'invite/', { emails: [email], captcha_token: 'token' });
  const token = mails.at(-1)!.split('/').at(-1);
  await priya.register('login.Invite/AcceptInvitePassword', { token, password: 'Demo-1234' });

  const seen = async () => {
    const found = [];
    for (const workspace of [made, joined]) {
      found.push(await (await TestMember.signedIn(platform, email, workspace)).get('current-member/'));
    }
    return found;
  };
  const shown = { job_title: 'Diver', profile_image: [file], timezone: 'Asia/Tokyo' };
  expect(await seen()).toMatchObject([shown, shown]);
  await priya.send('PATCH', 'users/me/', { last_name: 'Sailor' });
  const named = { ...shown, title: 'Priya Sailor' };
  expect(await seen()).toMatchObject([named, named]);
  for (const { availability_status } of await seen()) expect(availability_status).not.toEqual(away);
});
