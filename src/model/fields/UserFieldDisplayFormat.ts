export const UserFieldDisplayFormat = {
  avatarName: 'image_name',
  avatarOnly: 'image_only',
} as const;

export type UserFieldDisplayFormat = (typeof UserFieldDisplayFormat)[keyof typeof UserFieldDisplayFormat];
