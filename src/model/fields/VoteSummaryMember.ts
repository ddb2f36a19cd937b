import type { MemberModel } from '../people/MemberModel';

/** Who has voted, and when. A voter who has left the workspace has nothing but an id. */
export interface VoteSummaryMember extends Pick<
  MemberModel,
  'id' | 'fullName' | 'profileImage' | 'companyName' | 'department'
> {
  /** A calendar day. */
  voteDate: string;
}
