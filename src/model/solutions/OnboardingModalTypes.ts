/** Sheets that introduce a feature and are shown once. The values are stored on devices. */
export const OnboardingModalTypes = {
  Notifications: 'Notifications',
  Starred: 'Starred',
  MyWork: 'MyWork',
  MemberDirectory: 'MemberDirectory',
  ActivityHistory: 'ActivityHistory',
  Comments: 'Comments',
  CreateTemplate: 'CreateTemplate',
  // Keep the typo: devices have stored it.
  Permissions: 'Premissions',
} as const;

export type OnboardingModalTypes = (typeof OnboardingModalTypes)[keyof typeof OnboardingModalTypes];
