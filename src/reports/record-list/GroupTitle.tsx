import { observer } from 'mobx-react-lite';
import { Fields } from '@/cells/Fields';
import { EmptyTitle } from '@/cells/parts/EmptyTitle';
import { useDateLocale } from '@/cells/parts/useDateLocale';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { readDateValue } from '@/fields/dates/dateValues';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { memberOf, singleValue } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getNestedFieldType } from '@/model/fields/nestedFields';
import { isEmpty } from '@/utils/isEmpty';
import { lookUp } from '@/utils/lookUp';

interface Props {
  field: FieldModel;
  /** The group key. */
  title: string;
  /** The value that the group's records have in common. */
  value: unknown;
  /** The id of the group's first record. */
  recordId: string;
}

/** Undefined for a list that starts with an empty element. */
function toGroupValue(value: unknown): unknown {
  if (!Array.isArray(value) || value.length === 0) return value;
  const first: unknown = value.flat(2)[0];
  const isNothing = first === null || first === '' || (typeof first === 'object' && isEmpty(first));
  return isNothing ? undefined : value;
}

/** The day that groups the records created or last updated on it, by whomever. */
const DayTitle = observer(function DayTitle({ value }: Pick<Props, 'value'>) {
  const locale = useDateLocale();
  const on = readDateValue({ date: memberOf(singleValue(value), 'on') })?.date;
  return (
    <EmptyTitle
      title={on && getDateFormat(utcStringIntoZonedDate(on), DateDisplayFormat.standard, locale, false, true)}
    />
  );
});

/** The title of a group in every view: the cell of its value, or a text for types whose groups have names. */
export function GroupTitle({ field, title, value, recordId }: Props) {
  const { t } = useTranslation();
  const { groupTitles, isAudit } = traitsOf(getNestedFieldType(field));
  if (isAudit) return <DayTitle value={value} />;
  if (groupTitles) {
    const key = lookUp(groupTitles, title);
    return <EmptyTitle title={key ? t(key) : title} />;
  }
  return (
    <Fields
      type={field.field_type}
      slug={field.slug}
      recordId={recordId}
      fieldValue={toGroupValue(value)}
      params={field.params}
      editable={false}
      EmptyViewComponent={<EmptyTitle />}
    />
  );
}
