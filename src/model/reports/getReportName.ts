import { i18n } from '@/i18n/i18n';
import { isEnglish } from '@/i18n/writing';
import { ReportView } from './ReportView';

/** The name of a new view, such as "Kanban View Report 2". */
const DEFAULT_NAME = /^(\w+) View Report( \d+)?$/;

/** What members read as the name of a view: default names are stored in English, and shown in each member's language. */
export function getReportName({ label = '' }: { label?: string }): string {
  const [, kind = '', number = ''] = DEFAULT_NAME.exec(label) ?? [];
  const view = Object.values(ReportView).find((name) => name === kind.toLowerCase());
  if (!view || isEnglish()) return label;
  return i18n.t(view === ReportView.grid ? 'reports.default-label' : `solutions.views.${view}`) + number;
}
