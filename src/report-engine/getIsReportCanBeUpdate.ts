import { checkIsGuest } from '@/model/people/memberChecks';
import type { ReportModel } from '@/model/reports/ReportModel';

/** Whether the member may rename, delete, publish or hide a report. */
export function getIsReportCanBeUpdate(
  { is_private: isPrivate, private_member: privateMember, owner }: ReportModel,
  memberId: string,
  memberRole: number,
  canEditReport: boolean,
): boolean {
  if (checkIsGuest(memberRole)) return Boolean(isPrivate);
  const isOwn = memberId !== '' && (privateMember === memberId || owner === memberId);
  return isOwn || (canEditReport && !isPrivate);
}
