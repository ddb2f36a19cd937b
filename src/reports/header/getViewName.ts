import type { Translate } from '@/i18n/i18n';
import type { ReportView } from '@/model/reports/ReportView';
import { capitalizeFirstLetters } from '@/utils/text';

/** The name of a view kind. One that only a newer platform knows is called as there. */
export function getViewName(view: ReportView, t: Translate): string {
  const key = `solutions.views.${view}`;
  const name = t(key);
  return name === key ? capitalizeFirstLetters(view) : name;
}
