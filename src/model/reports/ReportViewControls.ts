export const ReportViewControls = {
  Group: 'group',
  Sort: 'sort',
} as const;

export type ReportViewControls = (typeof ReportViewControls)[keyof typeof ReportViewControls];
