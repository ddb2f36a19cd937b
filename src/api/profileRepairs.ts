import * as v from 'valibot';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, Id, ifValid, orElse, Text, TextOrNumber, validItems } from './repairs';
import type { WireProfile } from './sanitizeUserData';

/** Null is kept: in a change, it tells that there is no value any more. */
const orNull = <S extends v.GenericSchema>(schema: S) => ifValid(v.nullable(schema));

const text = orNull(TextOrNumber);
/** Names are joined, so null would be read as a word. */
const namePart = ifValid(TextOrNumber);
/** Old entries with an address are objects that also have a name. */
const Entry = v.union([
  v.string(),
  v.pipe(
    v.looseObject({ value: v.string() }),
    v.transform(({ value }) => value),
  ),
]);
// A user has single values where a member has lists.
const texts = orNull(v.union([v.string(), validItems(Entry)]));
const Dated = v.looseObject({ date: text });
const day = orNull(v.union([v.string(), Dated]));
const File = v.looseObject({
  handle: v.string(),
  metadata: orElse(v.looseObject({ filename: Text, mimetype: Text, size: orElse(v.number(), 0) }), {
    filename: '',
    mimetype: '',
    size: 0,
  }),
});
/** An empty string means that there is no file. */
const files = orNull(v.union([v.literal(''), validItems(File), File]));
const numberOrText = orNull(v.union([v.number(), v.string()]));

/** The status of a member or a team. As in any record, others also store the choice alone. */
export const Status = v.union([
  v.looseObject({ value: orNull(TextOrNumber) }),
  v.pipe(
    TextOrNumber,
    v.transform((value) => ({ value })),
  ),
]);

const Address = {
  location_country: text,
  location_state: text,
  location_city: text,
  location_zip: text,
  location_address: text,
  location_latitude: numberOrText,
  location_longitude: numberOrText,
};

/** A user or a member. */
export const profileRepairs = createRepairs<WireProfile>(
  v.looseObject({
    id: Id,
    slug: text,
    title: text,
    email: texts,
    full_name: orNull(
      v.union([v.string(), v.looseObject({ first_name: namePart, last_name: namePart, sys_root: namePart })]),
    ),
    first_name: text,
    last_name: text,
    job_title: text,
    linkedin: texts,
    twitter: texts,
    facebook: texts,
    instagram: texts,
    company_name: text,
    department: text,
    about_me: text,
    certifications: texts,
    skills: texts,
    hobbies: texts,
    work_anniversary: day,
    dob: day,
    language: text,
    locale: text,
    timezone: text,
    default_account: text,
    file_security: orNull(v.looseObject({ policy: v.string(), signature: v.string() })),
    profile_image: files,
    biography: files,
    cover_template: numberOrText,
    cover_image: text,
    phone: orNull(validItems(v.looseObject({ phone_number: numberOrText, phone_type: numberOrText }))),
    deleted_date: orNull(Dated),
    availability_status: orNull(
      v.looseObject({
        status: text,
        emoji: text,
        selected_interval: text,
        clear_after: orNull(Dated),
      }),
    ),
    teams: orNull(validItems(v.string())),
    status: orNull(Status),
    role: numberOrText,
    type: numberOrText,
    ...Address,
    office_location: orNull(v.looseObject(Address)),
  }),
  DataValidationScope.Member,
);
