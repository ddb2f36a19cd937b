/** The sheets that explain something once. The values are keys of a stored entry. */
export const OnboardingModalTypes = {
  Notifications: 'Notifications',
  Starred: 'Starred',
  MyWork: 'MyWork',
  MemberDirectory: 'MemberDirectory',
  ActivityHistory: 'ActivityHistory',
  Comments: 'Comments',
  CreateTemplate: 'CreateTemplate',
  // Misspelt in what devices already hold.
  Permissions: 'Premissions',
} as const;

export type OnboardingModalTypes = (typeof OnboardingModalTypes)[keyof typeof OnboardingModalTypes];
