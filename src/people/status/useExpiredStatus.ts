import { useEffect } from 'react';
import { useMinute } from '@/fields/dates/useMinute';
import type { MemberModel } from '@/model/people/MemberModel';
import { isStatusExpired } from './readStatus';
import { clearExpiredStatus } from './saveUserStatus';

/** Whether a member's status has ended; then it is also cleared on the server. */
export function useExpiredStatus(member: Pick<MemberModel, 'id' | 'availabilityStatus' | 'timezone'>) {
  useMinute();
  const isExpired = isStatusExpired(member);
  useEffect(() => {
    if (isExpired) void clearExpiredStatus(member.id).catch(() => undefined);
  }, [isExpired, member.id]);
  return isExpired;
}
