export const UserFieldEntriesAllowed = {
  single: 'single',
  multiple: 'multiple',
} as const;

export type UserFieldEntriesAllowed = (typeof UserFieldEntriesAllowed)[keyof typeof UserFieldEntriesAllowed];
