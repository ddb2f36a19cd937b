import type { AvailabilityStatus, MemberModel, UserData } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { getFileStackSecurity } from '@/utils/fileAddresses';
import type { FileObject, FileSecurity } from '@/utils/FileObject';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { uploadAddress, type UploadedFile } from './fileUploads';
import { path } from './path';
import { query } from './query';
import { isRecord } from './readRecords';
import { recordListPath } from './recordPaths';
import { requestSignal } from './requestSignal';
import { getAddressFromUserData, sanitizeUserData, type WireProfile } from './sanitizeUserData';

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

export interface LoginHistoryEntry {
  datetime: string;
  /** In seconds. */
  duration: number | string | null;
  parameters: {
    ip_address?: string;
    location?: { city?: string; country_name?: string } | null;
    browser?: string;
    operation_system?: string;
    auth_method?: number | null;
  };
}

export interface ActiveSession {
  id: string;
  is_current: boolean;
  browser: string;
  operation_system: string;
  ip_address: string;
  location: string;
  datetime: string;
}

/** The signed-in user's profile, password and sessions, and the members of the workspace. */
export class UserProfileService {
  static readonly getAddressFromUserData = getAddressFromUserData;
  static readonly sanitizeUserData = sanitizeUserData;

  static async get(): Promise<UserData>;
  /** The profile as the API returns it. */
  static async get(raw: true, alerts?: AlertOption): Promise<WireProfile>;
  static async get(raw = false, alerts?: AlertOption) {
    const options = { signal: requestSignal.current, ...alerts };
    const { data } = await api.get<WireProfile>(Endpoint.USER_PROFILE, options);
    return raw ? data : sanitizeUserData(data);
  }

  static async patch(changes: Record<string, unknown>) {
    return sanitizeUserData((await api.patch<WireProfile>(Endpoint.USER_PROFILE, changes)).data);
  }

  static async getAll() {
    const options = { signal: requestSignal.current };
    const { data } = await api.get<WireProfile[]>(Endpoint.MEMBERS + Endpoint.MEMBERS_BULK, options);
    return data.filter(isRecord).map((member) => sanitizeUserData<MemberModel>(member, true));
  }

  static async getTeams(teamsApplicationId: string) {
    const url = query(recordListPath(teamsApplicationId), { offset: 0, limit: 0, fields: TEAM_FIELDS });
    const options = { signal: requestSignal.current };
    return (await api.post<{ items: TeamModel[] }>(url, undefined, options)).data.items;
  }

  static async setUserStatus(
    memberId: string,
    status?: AvailabilityStatus | null,
    isSuppressErrorAlert = false,
  ) {
    const body = { id: memberId, availability_status: status ?? {} };
    const url = Endpoint.MEMBERS + path`${memberId}/`;
    const { data } = await api.patch<WireProfile>(url, body, { isSuppressErrorAlert });
    return sanitizeUserData<MemberModel>(data);
  }

  static async getCoverImage(coverTemplateId: string | number): Promise<string> {
    const { data } = await api.get(Endpoint.COVER_TEMPLATES + path`${coverTemplateId}/`);
    return data?.image_url?.['962x315'] ?? '';
  }

  /** The available options of a profile field, such as skills. */
  static async getTags(fieldName: string) {
    const url = query(Endpoint.USER_TAGS + encodeURIComponent(fieldName), { default_only: true });
    return (await api.get<string[] | ''>(url)).data || [];
  }

  static async getStoreSecurity() {
    return (await api.get<FileSecurity>(`${Endpoint.STORE_SECURITY}store_security/`)).data;
  }

  static async getFileValueByHandle(handle: string) {
    return (await api.get<FileObject>(Endpoint.STORE_SECURITY + path`${handle}/`)).data;
  }

  static async bulkCreate(file: FileObject) {
    return (await api.post<FileObject[]>(Endpoint.MEDIA_UPLOAD_BULK, [file])).data;
  }

  /** Uploads a picture to the file service; register it on the platform with `bulkCreate`. */
  static async fileStackImageUpload(
    mimeType: string,
    base64Data: string,
    transformOptions: FileObject['transform_options'],
  ): Promise<FileObject> {
    const security = getFileStackSecurity();
    const url = uploadAddress({ base64decode: true, mimetype: mimeType });
    // Sent as JSON, the base64 string would be quoted, which corrupts the picture.
    const headers = { 'Content-Type': 'text/plain' };
    const { data } = await api.post<UploadedFile>(url, base64Data, { headers });
    const { container, filename, key, size } = data;
    return {
      file_type: data.type,
      handle: data.url?.split('/').at(-1) ?? '',
      metadata: { container, filename, key, mimetype: mimeType, size },
      security,
      transform_options: transformOptions,
    };
  }

  static async newPassword(newPassword: string, confirmPassword: string) {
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
    const body = { new_password: newPassword, confirm_password: confirmPassword, email, code };
    await api.post(Endpoint.RESET_PASSWORD, body);
  }

  static async getLoginHistory(
    { startISODate, endISODate }: { startISODate: string; endISODate: string },
    alerts?: AlertOption,
  ) {
    const url = query(Endpoint.LOGIN_HISTORY, { start_date: startISODate, end_date: endISODate });
    return (await api.get<LoginHistoryEntry[] | ''>(url, alerts)).data || [];
  }

  static async getActiveSessions(alerts?: AlertOption) {
    return (await api.get<ActiveSession[] | ''>(Endpoint.ACTIVE_SESSION, alerts)).data || [];
  }

  static async terminateSessionById(sessionId: string): Promise<boolean> {
    const url = Endpoint.ACTIVE_SESSION + path`${sessionId}/` + Endpoint.TERMINATE_SESSION;
    return (await api.put(url)).status === 200;
  }
}
