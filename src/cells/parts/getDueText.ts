import type { Translate } from '@/i18n/i18n';

/** In words, how many days are left until a due date, or since it when negative. */
export function getDueText(t: Translate, days: number, isComplete: boolean): string {
  const count = Math.abs(days);
  if (!isComplete) {
    return t(days < 0 ? 'field-types.due-date.day-overdue' : 'field-types.due-date.due-in-day', { count });
  }
  return days < 0
    ? t('field-types.due-date.complete-after-day', { count })
    : t('field-types.due-date.complete-on-due');
}
