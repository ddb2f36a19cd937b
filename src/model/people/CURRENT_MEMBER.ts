import { deepFreeze } from '@/utils/deepFreeze';
import type { MemberModel } from './MemberModel';

/** Placeholder in values and filters for the signed-in member. */
export const CURRENT_MEMBER: MemberModel = deepFreeze<MemberModel>({
  id: 'current_member',
  fullName: { first_name: 'Current', last_name: 'User' },
});
