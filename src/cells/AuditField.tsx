/*
 * Shows who created or last updated a record and when, from a value with the members `by` and
 * `on`. The display format selects the avatar, the date or both. The date format then decides
 * whether the moment appears as an age or as a calendar date in the member's locale, which is the
 * work of `getDateText`.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { readDateValue } from '@/fields/dates/dateValues';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { getDistance } from '@/fields/dates/getDistance';
import { getTime, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useMinute } from '@/fields/dates/useMinute';
import { memberOf, plainText, textMember } from '@/fields/readValue';
import { getSetting } from '@/model/fields/missingSettings';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';
import { useUserField } from '@/stores/useUserField';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { Member } from '@/ui/members/Member';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { getInitials } from '@/utils/text';
import type { FieldCellProps } from './FieldCellProps';
import { useDateLocale } from './parts/useDateLocale';

/** The display formats of "created by" and "updated by" fields. */
const DisplayFormatValues = {
  date: 'date',
  avatar: 'avatar',
  dateAndAvatar: 'date and avatar',
} as const;
type DisplayFormatValues = (typeof DisplayFormatValues)[keyof typeof DisplayFormatValues];

/**
 * `alone` removes the gap that separates the date from an avatar; it comes later in the style
 * array, so its 0 replaces the 6.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  avatar: { flexShrink: 0, marginRight: 6 },
  date: { flexShrink: 1, marginLeft: 6, fontWeight: '400' },
  alone: { marginLeft: 0 },
}));

/**
 * Read through `getSetting` rather than straight from `params`, so that a field without this
 * setting is covered too.
 */
const showsAge = (params: FieldCellProps['params']) =>
  getSetting('firstcreatedfield', params, 'date_format') === 'days_ago';

/**
 * Tries the age first, then the standard date; a date format that is neither gives an empty text.
 */
function getDateText(
  moment: string,
  { params, previewDays }: FieldCellProps,
  locale: SelectedLocaleModel,
): string {
  // A given `previewDays` takes precedence over the distance computed from the moment, even if it
  // is an empty string, because `??` passes over just null and undefined.
  if (showsAge(params)) return previewDays ?? getDistance(getTime(moment));
  if (params?.date_format !== 'standard') return '';
  // The moment is in UTC and is moved to the time zone before formatting; otherwise a time near
  // midnight could show the wrong day.
  const reading = utcStringIntoZonedDate(moment);
  return getDateFormat(reading, 'PP', locale, params.include_time);
}

/** The member who created or last updated a record, and when. */
export const AuditField = observer(function AuditField(props: FieldCellProps) {
  const { fieldValue, params } = props;
  const styles = useStyles();
  const locale = useDateLocale();
  const { getMemberData } = useUserField();
  // Stays above the early return, because React needs the same hooks in the same order at each
  // render. The flag is true just for ages, the one text here that grows old while it is shown.
  useMinute(showsAge(params));
  if (isEmptyValue(fieldValue)) return null;

  const format = plainText(getSetting('firstcreatedfield', params, 'display_format'));
  const member = getMemberData(textMember(fieldValue, 'by'));
  // Wrapped in an object because the reader expects the moment under `date`; without a usable one
  // `on` is undefined and the date is left out.
  const on = readDateValue({ date: memberOf(fieldValue, 'on') })?.date;
  // A substring test covers the combined format: "date and avatar" contains both words, while
  // "date" and "avatar" each match only themselves.
  const hasAvatar = format.includes(DisplayFormatValues.avatar);
  return (
    <View style={styles.row}>
      {hasAvatar ? (
        <View style={styles.avatar}>
          <Member
            onGrid
            avatarSize={AvatarSize.s}
            profileImage={member.profileImage}
            initials={getInitials(member.first_name, member.last_name)}
            firstName={member.first_name}
            lastName={member.last_name}
          />
        </View>
      ) : null}
      {on && format.includes(DisplayFormatValues.date) ? (
        <SmallFont numberOfLines={1} style={[styles.date, !hasAvatar && styles.alone]}>
          {getDateText(on, props, locale)}
        </SmallFont>
      ) : null}
    </View>
  );
});
