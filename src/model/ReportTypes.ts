export const ReportTypes = {
  public: 'public',
  private: 'private',
  others: 'others',
} as const;

export type ReportTypes = (typeof ReportTypes)[keyof typeof ReportTypes];
