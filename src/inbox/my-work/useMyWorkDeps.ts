import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { isIncludeYear } from '@/fields/dates/dateRanges';
import type { DateValue } from '@/fields/dates/DateValue';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { useStores } from '@/stores/useStores';

/** How My Work names applications and dates. */
export function useMyWorkDeps() {
  const { t } = useTranslation();
  const { applicationListStore, userPreferencesStore } = useStores();

  return {
    applicationName: ({ application, item_type }: Pick<MyWorkRecordModel, 'application' | 'item_type'>) =>
      item_type === MyWorkItemType.task
        ? t('my-work.my-tasks')
        : (applicationListStore.findApplication(application ?? '')?.name ?? ''),
    /** The day in the member's time zone, with the year only when it is not the current one. */
    formatDay(value: DateValue) {
      if (!value.date) return '';
      const day = serverToLocalDate(value.date, value.include_time);
      const locale = userPreferencesStore.selectedLocale;
      return getDateFormat(day, DateDisplayFormat.standard, locale, false, isIncludeYear(value));
    },
  };
}
