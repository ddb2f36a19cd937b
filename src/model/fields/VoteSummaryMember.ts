import type { MemberModel } from '../people/MemberModel';

/** Who voted, and when. Of a voter who has left the workspace only the id is known. */
export interface VoteSummaryMember extends Pick<
  MemberModel,
  'id' | 'fullName' | 'profileImage' | 'companyName' | 'department'
> {
  /** A date without time. */
  voteDate: string;
}
