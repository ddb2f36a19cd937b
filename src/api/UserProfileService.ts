/*
 * Talks to the platform about user profiles, teams, passwords, login history, sessions and profile
 * pictures. Responses whose content is used pass through schemas first, and profiles are then
 * sanitized into the models that the app works with, unless the caller asks for the raw one. Loads
 * of the profile, the members and the teams carry the current request signal, so they can be
 * aborted together. A picture takes two calls: fileStackImageUpload returns a file object, which
 * bulkCreate then registers.
 */
import * as v from 'valibot';
import type { AvailabilityStatus, UserData } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { getFileStackSecurity } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { readStoredFile, readStoredFiles, readUpload, uploadAddress } from './fileUploads';
import { path } from './path';
import { profileRepairs, Status } from './profileRepairs';
import { query } from './query';
import { recordListPath } from './recordPaths';
import { sendRepeatable } from './recoveries';
import {
  createRepairs,
  Id,
  ifValid,
  MaybeText,
  orElse,
  readBody,
  required,
  Text,
  TextOrNumber,
  validItems,
} from './repairs';
import { requestSignal } from './requestSignal';
import {
  getAddressFromUserData,
  sanitizeMember,
  sanitizeUserData,
  type WireProfile,
} from './sanitizeUserData';

/**
 * The fields requested for each team in getTeams. A field that is not named here is not asked for,
 * even if the Team schema has an entry for it.
 */
const TEAM_FIELDS = [
  'name',
  'type',
  'status',
  'owners',
  'members',
  'application_slug',
  'application_id',
  'first_created',
  'color',
  'deleted_date',
];

/**
 * The entry tolerates gaps at each level: unreadable parameters become an empty object and an
 * unreadable duration becomes null, so the login itself still appears in the history.
 */
const LoginHistoryEntry = v.looseObject({
  datetime: Text,
  /** In seconds. */
  duration: orElse(v.nullable(v.union([v.number(), v.string()])), null),
  parameters: orElse(
    v.looseObject({
      ip_address: MaybeText,
      location: ifValid(v.looseObject({ city: MaybeText, country_name: MaybeText })),
      browser: MaybeText,
      operation_system: MaybeText,
      auth_method: ifValid(v.number()),
    }),
    {},
  ),
});
export type LoginHistoryEntry = v.InferOutput<typeof LoginHistoryEntry>;

/**
 * A session needs its id, since terminateSessionById ends it by that. If is_current is missing or
 * not a boolean, the session counts as another one, not as the current one.
 */
const ActiveSession = v.looseObject({
  id: Id,
  is_current: v.fallback(v.boolean(), false),
  browser: Text,
  operation_system: Text,
  ip_address: Text,
  location: Text,
  datetime: Text,
});
export type ActiveSession = v.InferOutput<typeof ActiveSession>;

const { Member } = DataValidationScope;
const loginRepairs = createRepairs<LoginHistoryEntry>(LoginHistoryEntry, Member);
const sessionRepairs = createRepairs<ActiveSession>(ActiveSession, Member);

/**
 * Everything but the id may be missing. A status or color that does not validate is left out
 * without discarding the team.
 */
const Team = v.looseObject({
  id: Id,
  name: MaybeText,
  type: ifValid(TextOrNumber),
  members: ifValid(validItems(v.string())),
  owners: ifValid(validItems(v.string())),
  status: ifValid(Status),
  color: ifValid(validItems(v.looseObject({ name: Text, value: v.string() }))),
  deleted_date: ifValid(v.looseObject({ date: MaybeText })),
});
const teamRepairs = createRepairs<TeamModel>(Team, Member);
/**
 * The items stay unchecked at this level so that teamRepairs can judge the teams one by one;
 * checked here, one bad team could fail the whole page.
 */
const TeamPage = v.looseObject({ items: v.unknown() });

const Cover = v.looseObject({ image_url: ifValid(v.looseObject({ '962x315': MaybeText })) });
const Options = validItems(v.string());
const FileAccess = v.looseObject({ policy: v.string(), signature: v.string() });

/** The signed-in user's profile, password and sessions, and the members of the workspace. */
export class UserProfileService {
  static readonly getAddressFromUserData = getAddressFromUserData;
  static readonly sanitizeUserData = sanitizeUserData;

  static async get(raw?: false, alerts?: AlertOption): Promise<UserData>;
  /** The profile as the API returns it. */
  static async get(raw: true, alerts?: AlertOption): Promise<WireProfile>;
  static async get(raw = false, alerts?: AlertOption) {
    // The signal is read at the moment of the call, so the request belongs to whatever is current
    // then. The alerts are spread last and win if they contain the same key.
    const options = { signal: requestSignal.current, ...alerts };
    const profile = required(profileRepairs.item((await api.get(Endpoint.USER_PROFILE, options)).data));
    return raw ? profile : sanitizeUserData(profile);
  }

  static async patch(changes: Record<string, unknown>, alerts?: AlertOption) {
    // The request is handed over as a function, which leaves the sending to sendRepeatable. Its
    // option is spread last so that the caller's alert settings cannot override it.
    const { data } = await sendRepeatable((option) =>
      api.patch(Endpoint.USER_PROFILE, changes, { ...alerts, ...option }),
    );
    return sanitizeUserData(required(profileRepairs.item(data)));
  }

  static async getAll(alerts?: AlertOption) {
    const options = { signal: requestSignal.current, ...alerts };
    const { data } = await api.get(Endpoint.MEMBERS + Endpoint.MEMBERS_BULK, options);
    // Members go through sanitizeMember, not sanitizeUserData, which is kept for the user's own
    // profile in get and patch.
    return profileRepairs.list(data).map((member) => sanitizeMember(member, true));
  }

  static async getTeams(teamsApplicationId: string, alerts?: AlertOption) {
    const url = query(recordListPath(teamsApplicationId), { offset: 0, limit: 0, fields: TEAM_FIELDS });
    // As in other record lists, a POST does the reading, and isLoad keeps its failure from being
    // treated as a change that was not saved.
    const options = { isLoad: true, signal: requestSignal.current, ...alerts };
    return teamRepairs.list(readBody(TeamPage, (await api.post(url, undefined, options)).data).items);
  }

  static async setUserStatus(
    memberId: string,
    status?: AvailabilityStatus | null,
    isSuppressErrorAlert = false,
  ) {
    // Clearing the status is sent as an empty object: null and undefined both become {}, so the
    // key is present in every request.
    const body = { id: memberId, availability_status: status ?? {} };
    const url = Endpoint.MEMBERS + path`${memberId}/`;
    const { data } = await sendRepeatable((option) =>
      api.patch(url, body, { isSuppressErrorAlert, ...option }),
    );
    return sanitizeMember(required(profileRepairs.item(data)));
  }

  static async getCoverImage(coverTemplateId: string | number, alerts?: AlertOption): Promise<string> {
    const { data } = await api.get(Endpoint.COVER_TEMPLATES + path`${coverTemplateId}/`, alerts);
    // A template without a picture in this size gives an empty string, so callers need no check
    // for undefined.
    return readBody(Cover, data).image_url?.['962x315'] ?? '';
  }

  /** The available options of a profile field, such as skills. */
  static async getTags(fieldName: string) {
    const url = query(Endpoint.USER_TAGS + encodeURIComponent(fieldName), { default_only: true });
    // An empty response body counts as no options. Options itself has no substitute, so the
    // replacement has to happen before the check.
    return readBody(Options, (await api.get(url)).data || []);
  }

  static async getStoreSecurity() {
    return readBody(FileAccess, (await api.get(`${Endpoint.STORE_SECURITY}store_security/`)).data);
  }

  /**
   * The handle is the one that fileStackImageUpload puts in its file object. The path tag throws
   * if it could not stand as a single path segment.
   */
  static async getFileValueByHandle(handle: string) {
    return readStoredFile((await api.get(Endpoint.STORE_SECURITY + path`${handle}/`)).data);
  }

  /**
   * The endpoint takes a list, so a single file is wrapped in one, and the result is read as a
   * list as well.
   */
  static async bulkCreate(file: FileObject) {
    return readStoredFiles((await api.post(Endpoint.MEDIA_UPLOAD_BULK, [file])).data);
  }

  /** Uploads a picture to the file service; register it on the platform with `bulkCreate`. */
  static async fileStackImageUpload(
    mimeType: string,
    base64Data: string,
    transformOptions: FileObject['transform_options'],
  ): Promise<FileObject> {
    const security = getFileStackSecurity();
    // The body is sent as base64 text, and base64decode tells the file service to turn it back
    // into bytes before storing it.
    const url = uploadAddress({ base64decode: true, mimetype: mimeType });
    // Sent as JSON, the base64 string would be quoted, which corrupts the picture.
    const headers = { 'Content-Type': 'text/plain' };
    const uploaded = readUpload((await api.post(url, base64Data, { headers })).data);
    const { container, filename, key, size } = uploaded;
    return {
      file_type: uploaded.type,
      handle: uploaded.url.split('/').at(-1) ?? '',
      metadata: { container, filename, key, mimetype: mimeType, size },
      security,
      transform_options: transformOptions,
    };
  }

  static async newPassword(newPassword: string, confirmPassword: string) {
    // Sets a password without asking for an old one; is_new_password is true here and false in
    // changePassword, which sends the old password too.
    const body = { new_password: newPassword, confirm_password: confirmPassword, is_new_password: true };
    await api.post(Endpoint.SET_NEW_PASSWORD, body);
  }

  static async changePassword(newPassword: string, confirmPassword: string, oldPassword: string) {
    await api.post(Endpoint.CHANGE_PASSWORD, {
      new_password: newPassword,
      confirm_password: confirmPassword,
      is_new_password: false,
      old_password: oldPassword,
    });
  }

  static async resetPassword(newPassword: string, confirmPassword: string, email: string, code: string) {
    // There may be no session during a reset, so the email and the code identify the member
    // instead of an old password.
    const body = { new_password: newPassword, confirm_password: confirmPassword, email, code };
    await api.post(Endpoint.RESET_PASSWORD, body);
  }

  static async getLoginHistory(
    { startISODate, endISODate }: { startISODate: string; endISODate: string },
    alerts?: AlertOption,
  ) {
    const url = query(Endpoint.LOGIN_HISTORY, { start_date: startISODate, end_date: endISODate });
    return loginRepairs.list((await api.get(url, alerts)).data);
  }

  static async getActiveSessions(alerts?: AlertOption) {
    return sessionRepairs.list((await api.get(Endpoint.ACTIVE_SESSION, alerts)).data);
  }

  static async terminateSessionById(sessionId: string, alerts?: AlertOption): Promise<boolean> {
    // The session id sits in the middle of the address, so the path tag's refusal of slashes and
    // dot segments keeps the request on this session's own address.
    const url = Endpoint.ACTIVE_SESSION + path`${sessionId}/` + Endpoint.TERMINATE_SESSION;
    // Only status 200 counts as terminated; another successful status gives false. A failed
    // request rejects instead, so callers have to handle both.
    return (await api.put(url, undefined, alerts)).status === 200;
  }
}
