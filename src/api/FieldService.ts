import type { AxiosRequestConfig } from 'axios';
import * as v from 'valibot';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldPosition } from '@/model/fields/FieldPosition';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import { filePicker } from '@/platform/filePicker';
import { getFileStackApiKey, getFileStackSecurity } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { Urls } from '@/utils/Urls';
import { type AlertOption, api, quietly } from './api';
import { applicationRepairs, Params } from './applicationRepairs';
import { Endpoint } from './Endpoint';
import { readStoredFiles, readUpload, toFileObject, uploadAddress } from './fileUploads';
import { query } from './query';
import { readValues } from './readRecords';
import { applicationPath, recordPath, SAVE_LIMIT } from './recordPaths';
import { ifValid, readBody, validItems } from './repairs';

const options = ifValid(validItems(v.looseObject({ label: v.string(), value: v.string() })));
const Registry = v.record(
  v.string(),
  ifValid(
    v.looseObject({
      comparisons_options: options,
      sorts_options: options,
      migrations: ifValid(validItems(v.string())),
      params: ifValid(Params),
      default_max_length: ifValid(v.number()),
      currencies: ifValid(validItems(v.looseObject({ code: v.string(), sign: v.string() }))),
      file_types: ifValid(validItems(v.looseObject({ label: v.string() }))),
    }),
  ),
);
const Country = v.looseObject({ address: v.string(), country_code: v.nullish(v.string()) });
const UploadStart = v.looseObject({ uri: v.string() });
const uploadOptions = { timeout: SAVE_LIMIT, ...quietly };

/** The file service has answered, but not stored the file. */
export class UploadError extends Error {
  readonly isRefusal: boolean;

  constructor(status: number) {
    super(`The file service refused an upload: ${status}`);
    this.name = 'UploadError';
    this.isRefusal = status < 500;
  }
}

/** An application's fields, and file uploads for them. */
export class FieldService {
  static async addField(
    applicationId: string,
    field: FieldModel,
    originSlug?: string | null,
    position: FieldPosition = FieldPosition.Below,
  ) {
    const fieldPosition = { position, origin_slug: originSlug ?? '' };
    const body = { field, field_position: fieldPosition };
    await api.post(`${applicationPath(applicationId)}add_field_at/`, body, { mayBeDeleted: true });
  }

  /** Saves a changed field. `ApplicationService.changeField` is for changed choices, with its arguments swapped. */
  static async changeField(
    applicationId: string,
    field: FieldModel,
    option?: Pick<AxiosRequestConfig, 'mayBeRefused'>,
  ) {
    await api.put(`${applicationPath(applicationId)}change_field/`, field, option);
  }

  /** Resolves to the application including the copy. */
  static async duplicateField(applicationId: string, fieldSlug: string, label: string, withData: boolean) {
    const url = `${applicationPath(applicationId)}duplicate_field/`;
    const body = { field_slug: fieldSlug, label, with_data: withData, auto_fill_structure_layout: true };
    return applicationRepairs.item((await api.post(url, body, { mayBeDeleted: true })).data);
  }

  static async fieldsRegistry(alerts?: AlertOption) {
    return readBody(Registry, (await api.get(Endpoint.FIELDS_REGISTRY, alerts)).data) as FieldsRegistry;
  }

  static async updateField(applicationId: string, recordId: string, slug: string, value: unknown) {
    await api.patch(recordPath(applicationId, recordId), { id: recordId, [slug]: value });
  }

  /** `suffix` is appended to the record's path, for example a query. */
  static async fetchFieldData(applicationId: string, recordId: string, suffix = '') {
    return readValues((await api.get(recordPath(applicationId, recordId) + suffix)).data);
  }

  /** Loads only these fields of the record. */
  static async fetchSubItems(applicationId: string, recordId: string, fieldSlugs: string[]) {
    const url = query(recordPath(applicationId, recordId), { 'fields[]': fieldSlugs });
    return readValues((await api.get(url, { timeout: SAVE_LIMIT, mayBeDeleted: true })).data);
  }

  /** Asked for a flag whenever an address was typed, so without an alert. */
  static async getCountryByIP(ipAddress: string) {
    const url = query(Endpoint.COUNTRY_CODE_BY_IP, { ip_address: ipAddress });
    return readBody(Country, (await api.get(url, quietly)).data);
  }

  /** Uploads a file to the file service and registers it on the platform. Failures show no alert: it has to name the file. */
  static async uploadMedia(fileName: string, mimeType: string, size: number, uri: string) {
    const file = await FieldService.uploadMultipleMedia(fileName, mimeType, size, uri);
    return FieldService.fetchMediaBulk([file]);
  }

  /** Uploads a file to the file service; then register uploaded files on the platform with `fetchMediaBulk`. */
  static async uploadMultipleMedia(name: string, mimeType: string, size: number, uri: string) {
    const address = await FieldService.getEndpoint(name, mimeType, size);
    const { status, body } = await filePicker.upload({ uri, name, mimeType, size }, address);
    if (status < 200 || status > 299) throw new UploadError(status);
    return toFileObject(readUpload(JSON.parse(body)));
  }

  /** Starts an upload; resolves to the URL to which the file is sent. */
  static async getEndpoint(fileName: string, mimeType: string, size: number): Promise<string> {
    const body = {
      apikey: getFileStackApiKey().fileStackApiKey,
      filename: fileName,
      mimetype: mimeType,
      ...getFileStackSecurity(),
      size,
      store: { location: 's3' },
    };
    const { data } = await api.post(Urls.MEDIA_START, body, uploadOptions);
    return uploadAddress({ path: readBody(UploadStart, data).uri });
  }

  static async fetchMediaBulk(files: FileObject[]) {
    return readStoredFiles((await api.post(Endpoint.MEDIA_UPLOAD_BULK, files, uploadOptions)).data);
  }
}
