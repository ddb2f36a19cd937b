import { MemberService } from '@/api/MemberService';
import { useTranslation } from '@/i18n/useTranslation';
import { getAllMembers } from '@/live/getAllMembers';
import { keyValueStore } from '@/platform/keyValueStore';
import { withBusy } from '@/stores/withBusy';
import type { useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { useDraftForm } from '@/ui/hooks/useDraftForm';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { withoutMarks } from '@/utils/typedTexts';
import { useOneAtATime } from '@/utils/useOneAtATime';

export interface InvitationForm {
  emails: string[];
  role: string;
  type: string;
}

/** The addresses in an input: members also paste a whole list into one. */
export function splitAddresses(text: string): string[] {
  return withoutMarks(text)
    .split(/[\s,;]+/)
    .filter(Boolean);
}

/** Each address only once: the platform invites everybody on the list. */
function getAddressees(emails: readonly string[]): string[] {
  const addresses = emails.flatMap(splitAddresses);
  const known = addresses.map((address) => address.toLowerCase());
  return addresses.filter((address, index) => known.indexOf(address.toLowerCase()) === index);
}

/** The form of an invitation, and its submission. */
export function useInvitation(captcha: ReturnType<typeof useHCaptchaImperativeRef>, onSent: () => void) {
  const { t } = useTranslation();
  const tellFailure = useTellFailure();
  const form = useDraftForm<InvitationForm>('invitation', {
    defaultValues: { emails: [''], role: '', type: '' },
  });

  const send = useOneAtATime(async ({ emails, role, type }: InvitationForm) => {
    const workspaceId = await keyValueStore.getItem('accountId');
    if (!workspaceId) return;
    const invitation = { emails: getAddressees(emails), role, type, invited_to: workspaceId };
    const known = await MemberService.inviteCheck(invitation);
    if (known.length > 0) {
      const message = t('invite-new-members.already-members', { $emails: known.join(', ') });
      form.setError('emails', { message });
      return;
    }
    await MemberService.invite(invitation, await captcha.current.getToken());
    await getAllMembers();
    onSent();
  });

  const submit = form.handleSubmit((values) => withBusy(() => send(values).catch(tellFailure)));
  return { form, submit: () => void submit() };
}
