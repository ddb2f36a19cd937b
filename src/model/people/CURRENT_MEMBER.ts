import { deepFreeze } from '@/utils/deepFreeze';
import type { MemberModel } from './MemberModel';

/** Stands in values and filters for whoever is signed in. */
export const CURRENT_MEMBER: MemberModel = deepFreeze<MemberModel>({
  id: 'current_member',
  fullName: { first_name: 'Current', last_name: 'User' },
});
