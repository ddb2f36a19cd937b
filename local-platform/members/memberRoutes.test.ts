import { expect, test } from 'vitest';
import { startPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';

test('an address that is entered twice gets one e-mail and one member', async () => {
  const mails: string[] = [];
  const platform = await startPlatform({ port: 0, onMail: ({ to }) => mails.push(to) });
  const admin = await TestMember.signedIn(platform);
  const emails = ['new@example.com', ' NEW@example.com '];
  for (const sent of [emails, emails]) {
    await admin.rest('POST', 'invite/', { emails: sent, captcha_token: 'token' });
  }
  const members: { email: string[] }[] = await admin.get('members/bulk/');
  expect(members.filter(({ email }) => email.includes('new@example.com'))).toHaveLength(1);
  expect(mails).toEqual(['new@example.com']);
  await platform.close();
});
