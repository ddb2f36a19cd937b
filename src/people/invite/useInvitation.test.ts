/*
 * Tests how typed or pasted text is split into addresses, and how an invitation is repeated after
 * its answer was lost. In the second test the `invited` array plays the server: the mocked invite
 * adds to it and the mocked check reads from it.
 */
import { AxiosError } from 'axios';
import { expect, test, vi } from 'vitest';
import { MemberService } from '@/api/MemberService';
import { UserProfileService } from '@/api/UserProfileService';
import { keyValueStore } from '@/platform/keyValueStore';
import '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { splitAddresses, useInvitation } from './useInvitation';

test.each([
  ['ada@example.test; grace@example.test', ['ada@example.test', 'grace@example.test']],
  ['Lovelace, Ada <ada@example.test>, grace@example.test', ['ada@example.test', 'grace@example.test']],
  ['ada＠example.test、grace@example.test，', ['ada@example.test', 'grace@example.test']],
  // Not an address: the form says so.
  ['ada@example.test grace', ['ada@example.test', 'grace']],
])('the addresses in "%s"', (text, addresses) => {
  expect(splitAddresses(text)).toEqual(addresses);
});

test('who was invited by a request without an answer gets no second e-mail', async () => {
  // Without a stored workspace id, sending returns early and no request would be made.
  await keyValueStore.setItem('accountId', 'ws1');
  const invited: string[] = [];
  vi.spyOn(UserProfileService, 'getAll').mockResolvedValue([]);
  vi.spyOn(MemberService, 'inviteCheck').mockImplementation(async ({ emails }) =>
    emails.filter((email) => invited.includes(email)),
  );
  const invite = vi.spyOn(MemberService, 'invite').mockImplementation(async ({ emails }) => {
    // Recorded before the error is thrown: the invitation has arrived, yet the caller sees a
    // failure.
    invited.push(...emails);
    // The length is 1 only after the first request, so the second one succeeds.
    if (invited.length === 1) throw new AxiosError('Network Error');
  });
  const onSent = vi.fn();
  const captcha = { current: { getToken: async () => 'token' } };
  // No field component is mounted, so their validation rules are not registered and the unset role
  // and type pass.
  const { form, submit } = runHook(() => useInvitation(captcha, onSent));

  form.setValue('emails', ['ada@example.test']);
  submit();
  await vi.waitFor(() => expect(invite).toHaveBeenCalledOnce());
  form.setValue('emails', ['ada@example.test', 'grace@example.test']);
  // Submits anew on each poll until an attempt has run to its end.
  await vi.waitFor(() => {
    submit();
    expect(onSent).toHaveBeenCalled();
  });
  // Ada is known by now but marked as uncertain with the same role and type, so only Grace is in
  // the second request.
  expect(invited).toEqual(['ada@example.test', 'grace@example.test']);
});
