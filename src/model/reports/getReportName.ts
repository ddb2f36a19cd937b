import { ownText } from '@/i18n/writing';

/** The platform's name for the first view of a new table. */
const FIRST_VIEW = 'Grid View Report';

/** What members read as the name of a view. */
export const getReportName = ({ label = '' }: { label?: string }) =>
  ownText(label, label === FIRST_VIEW ? 'reports.default-label' : undefined);
