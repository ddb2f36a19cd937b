import { MemberService } from '@/api/MemberService';
import { isAnswerLost } from '@/api/recoveries';
import { useTranslation } from '@/i18n/useTranslation';
import { getAllMembers } from '@/live/getAllMembers';
import { keyValueStore } from '@/platform/keyValueStore';
import { whileSaving } from '@/stores/whileSaving';
import { withBusy } from '@/stores/withBusy';
import type { useHCaptchaImperativeRef } from '@/ui/captcha/HCaptcha';
import { useDraftForm } from '@/ui/hooks/useDraftForm';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { toPlainCharacters } from '@/utils/typedTexts';
import { useOneAtATime } from '@/utils/useOneAtATime';

export interface InvitationForm {
  emails: string[];
  role: string;
  type: string;
}

/** The addresses in an input: members also paste a whole list into one. */
export function splitAddresses(text: string): string[] {
  const plain = toPlainCharacters(text);
  const words = plain.split(/[\s,;<>、،؛]+/).filter(Boolean);
  // Copied from an e-mail, each comes with a name: "Lovelace, Ada <ada@example.com>".
  return /<\S+@/.test(plain) ? words.filter((word) => word.includes('@')) : words;
}

const toKey = (address: string) => address.toLowerCase();

/** Each address only once: the platform invites everybody on the list. */
function getAddressees(emails: readonly string[]): string[] {
  const addresses = emails.flatMap(splitAddresses);
  const known = addresses.map(toKey);
  return addresses.filter((address, index) => known.indexOf(toKey(address)) === index);
}

/** The form of an invitation, and its submission. */
export function useInvitation(captcha: ReturnType<typeof useHCaptchaImperativeRef>, onSent: () => void) {
  const { t } = useTranslation();
  const tellFailure = useTellFailure();
  const form = useDraftForm<InvitationForm>('invitation', {
    defaultValues: { emails: [''], role: '', type: '' },
  });

  /**
   * By address, how people were invited in an attempt without an answer: that they are known now is no mistake of this member,
   * unless they were to be invited differently.
   */
  const [uncertain] = useKeptState('uncertain invitations', () => new Map<string, string>());

  const send = useOneAtATime(async ({ emails, role, type }: InvitationForm) => {
    const workspaceId = await keyValueStore.getItem('accountId');
    if (!workspaceId) return;
    const invitation = { emails: getAddressees(emails), role, type, invited_to: workspaceId };
    const known = new Set((await MemberService.inviteCheck(invitation)).map(toKey));
    const way = `${role} ${type}`;
    const members = invitation.emails.filter(
      (email) => known.has(toKey(email)) && uncertain.get(toKey(email)) !== way,
    );
    if (members.length > 0) {
      const message = t('invite-new-members.already-members', { $emails: members.join(', ') });
      form.setError('emails', { message });
      return;
    }
    const others = invitation.emails.filter((email) => !known.has(toKey(email)));
    if (others.length > 0) {
      const captchaToken = await captcha.current.getToken();
      const invite = () => MemberService.invite({ ...invitation, emails: others }, captchaToken);
      await whileSaving(invite).catch((error: unknown) => {
        if (isAnswerLost(error)) for (const email of others) uncertain.set(toKey(email), way);
        throw error;
      });
    }
    await getAllMembers();
    onSent();
  });

  const submit = form.handleSubmit((values) => withBusy(() => send(values).catch(tellFailure)));
  return { form, submit: () => void submit() };
}
