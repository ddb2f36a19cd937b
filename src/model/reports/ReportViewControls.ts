/** Nothing in this app uses it: it is kept for other clients of this code. */
export const ReportViewControls = {
  Group: 'group',
  Sort: 'sort',
} as const;

export type ReportViewControls = (typeof ReportViewControls)[keyof typeof ReportViewControls];
