import { i18n } from '@/i18n/i18n';
import type { MemberModel } from './MemberModel';

/** Placeholder in values and filters for the signed-in member. */
export const CURRENT_MEMBER: MemberModel = Object.freeze({
  id: 'current_member',
  // A getter, so that it is translated to the current language when it is read.
  get fullName() {
    return { first_name: i18n.t('filter.current-user'), last_name: '' };
  },
});
