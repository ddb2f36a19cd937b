import { useEffect } from 'react';
import type { MemberModel } from '@/model/people/MemberModel';
import { isStatusExpired } from './readStatus';
import { saveUserStatus } from './saveUserStatus';

/** Whether a member's status has ended; then it is also cleared on the server. */
export function useExpiredStatus(member: Pick<MemberModel, 'id' | 'availabilityStatus' | 'timezone'>) {
  const isExpired = isStatusExpired(member);
  useEffect(() => {
    // Without an alert: the platform may let only administrators change others.
    if (isExpired) void saveUserStatus(member.id, undefined, true).catch(() => undefined);
  }, [isExpired, member.id]);
  return isExpired;
}
