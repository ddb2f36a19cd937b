/** Nothing in this app uses it: see "Agreed names" in docs/architecture.md. */
export const ReportViewControls = {
  Group: 'group',
  Sort: 'sort',
} as const;

export type ReportViewControls = (typeof ReportViewControls)[keyof typeof ReportViewControls];
