import { mergeEntries } from '@/fields/mergeValues';
import { asList, plainText, singleValue, textMember } from '@/fields/readValue';
import { getProfileUrl, shortenProfileUrl } from '@/fields/socialNetworks';
import type { PhoneEntry } from '@/model/fields/phones';
import { englishDepartment, shownDepartment } from '@/model/people/departments';
import { PersonalInfoField } from '@/model/people/PersonalInfoField';
import { isEqual } from '@/utils/lists';
import { withoutMarks } from '@/utils/typedTexts';
import { socialTabFields } from './personalTabs';

export type PersonalValues = { [Name in PersonalInfoField]: unknown };

const fieldNames = Object.values(PersonalInfoField);

const readDay = (value: unknown) => textMember(value, 'date') || plainText(value);

/** The values that are no texts. The platform may send any in the form that it has for members. */
const readers: Partial<Record<PersonalInfoField, (value: unknown) => unknown>> = {
  hobbies: asList,
  skills: asList,
  certifications: asList,
  biography: (files) => singleValue(files) || null,
  location_point: (point) => point || null,
  dob: readDay,
  // Null if there is none, as after removing it in the form: otherwise that would count as a change.
  work_anniversary: (value) => readDay(value) || null,
};

/** The profile of the platform as the values of the form. */
export function toPersonalValues(profile: Record<string, unknown>, phones: PhoneEntry[]): PersonalValues {
  const values = Object.fromEntries(
    fieldNames.map((name) => {
      const read = readers[name];
      return [name, read ? read(profile[name]) : profile[name] || ''];
    }),
  ) as PersonalValues;
  for (const network of socialTabFields)
    values[network] = shortenProfileUrl(network, String(values[network]));
  return {
    ...values,
    title: profile.title || profile.job_title || '',
    department: shownDepartment(String(values.department)),
    phones,
  };
}

/** What the member has changed, as the platform stores it. */
export function getPersonalChanges(values: PersonalValues, stored: PersonalValues): Partial<PersonalValues> {
  const changes: Partial<PersonalValues> = Object.fromEntries(
    fieldNames.filter((name) => !isEqual(values[name], stored[name])).map((name) => [name, values[name]]),
  );
  for (const network of socialTabFields) {
    const userName = withoutMarks(String(changes[network] ?? ''));
    if (userName) changes[network] = getProfileUrl(network, shortenProfileUrl(network, userName));
  }
  if (changes.department) changes.department = englishDepartment(String(changes.department));
  return changes;
}

/** Applies what the member has changed since `opened` to what other devices have stored meanwhile. */
export function mergePersonalValues(
  opened: PersonalValues,
  mine: PersonalValues,
  stored: PersonalValues,
): PersonalValues {
  const phoneIds = new Set((opened.phones as PhoneEntry[]).map(({ id }) => id));
  // New numbers are compared by the number: a save whose response was lost may have stored them already.
  const keyOf = (entry: unknown) => {
    if (typeof entry === 'string') return entry;
    const id = textMember(entry, 'id');
    return phoneIds.has(id)
      ? id
      : `${textMember(entry, 'phone_number')} ${textMember(entry, 'phone_extension')}`;
  };
  const merge = (name: PersonalInfoField) => {
    if (isEqual(opened[name], mine[name])) return stored[name];
    if (!Array.isArray(mine[name])) return mine[name];
    return mergeEntries(opened[name], mine[name], stored[name], keyOf);
  };
  return Object.fromEntries(fieldNames.map((name) => [name, merge(name)])) as PersonalValues;
}
