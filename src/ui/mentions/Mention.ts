/** A member or team that is mentioned in a rich text. */
export interface Mention {
  mentionId: string;
  title: string;
  applicationId: string;
}

export const emptyMention: Mention = Object.freeze({ mentionId: '', title: '', applicationId: '' });

export const MentionType = { member: 'member', team: 'team' } as const;
export type MentionType = (typeof MentionType)[keyof typeof MentionType];
