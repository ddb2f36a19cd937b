import { observer } from 'mobx-react-lite';
import { useDateLocale } from '@/cells/parts/useDateLocale';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useUserField } from '@/stores/useUserField';
import { SmallFont } from '@/ui/theme/typography';

/** Who created or last changed a record, and when. */
export const UpdatedStatus = observer(function UpdatedStatus({ value }: { value: unknown }) {
  const { t } = useTranslation();
  const locale = useDateLocale();
  const member = useUserField().getMemberData(textMember(value, 'by'));
  return (
    <SmallFont numberOfLines={1}>
      {t('solutions.calendar-view.update-status', {
        $user: [member.first_name, member.last_name].filter(Boolean).join(' '),
        $date: getDateFormat(textMember(value, 'on'), DateDisplayFormat.standard, locale, true, true),
      })}
    </SmallFont>
  );
});
