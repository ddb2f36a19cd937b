import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { getFormattedDateRange } from '@/fields/dates/dateRanges';
import type { DateValue } from '@/fields/dates/DateValue';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkItemType } from '@/model/work/MyWorkItemType';
import type { MyWorkRecordModel } from '@/model/work/MyWorkRecordModel';
import { useStores } from '@/stores/useStores';

interface Dates {
  from_date?: DateValue | null;
  to_date?: DateValue | null;
}

/** The stored date as a day of the member's calendar, so that its time is not shown. */
function asDay({ date, include_time }: DateValue): DateValue {
  return { date: date && serverToLocalDate(date, include_time).toISOString(), include_time: false };
}

/** How My Work names applications and dates. */
export function useMyWorkDeps() {
  const { t } = useTranslation();
  const { applicationListStore, userPreferencesStore } = useStores();
  const locale = userPreferencesStore.selectedLocale;

  return {
    applicationName: ({ application, item_type }: Pick<MyWorkRecordModel, 'application' | 'item_type'>) =>
      item_type === MyWorkItemType.task
        ? t('my-work.my-tasks')
        : (applicationListStore.applications.get(application ?? '')?.name ?? ''),
    /** Without the time, and with the year only when it is not the current one. */
    getFormattedDate: ({ from_date, to_date }: Dates) =>
      getFormattedDateRange(
        { from_date: from_date && asDay(from_date), to_date: to_date && asDay(to_date) },
        DateDisplayFormat.standard,
        locale,
      ),
  };
}
