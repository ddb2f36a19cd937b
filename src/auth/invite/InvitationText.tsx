/*
 * Builds two lines of translated text from an invitation, and returns them as a plain string that
 * can be nested in another text element.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { accessValue } from '@/model/people/InviteMemberRole';
import type { Invitation } from '../services/RegistrationService';

/** The workspace, role and sender of the invitation. */
export function InvitationText({ invite }: { invite: Invitation }) {
  const { t } = useTranslation();
  const { account, role, invited_by } = invite;
  // The role is translated on its own first, because the message takes it as a ready word.
  const message = t('sign-up.invite.message', { $accName: account.name, $role: t(accessValue(role)) });
  return `${message}\n${t('sign-up.invite.invited-by', { $username: invited_by.full_name })}`;
}
