/** What a rich text holds of a member or a team that it names. */
export interface Mention {
  mentionId: string;
  title: string;
  applicationId: string;
}

export const emptyMention: Mention = Object.freeze({ mentionId: '', title: '', applicationId: '' });

export const MentionType = { member: 'member', team: 'team' } as const;
export type MentionType = (typeof MentionType)[keyof typeof MentionType];
