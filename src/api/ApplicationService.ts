/*
 * Sends the requests that list, load, change, copy, move and delete applications, and the one that
 * saves a record's values. Paths come from `applicationPath` and `recordPath`, and most answers
 * pass through `applicationRepairs`, `readBody` or `readRecord` before a caller sees them. Saving
 * a record and sorting go through `sendRepeatable`, deletion through `sendDeletion`; these helpers
 * supply the alert options for each attempt. The class keeps no state, but the loading methods
 * read `requestSignal.current` when they are called.
 */
import type { AxiosRequestConfig } from 'axios';
import * as v from 'valibot';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { api, getUnlessDeleted, quietly, type AlertOption } from './api';
import { applicationRepairs } from './applicationRepairs';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { readRecord } from './readRecords';
import { applicationPath, recordPath, SAVE_LIMIT } from './recordPaths';
import { sendDeletion, sendRepeatable } from './recoveries';
import { Label, readBody, required, validItems } from './repairs';
import { reportRepairs } from './reportRepairs';
import { requestSignal } from './requestSignal';

/**
 * Both list methods share this path, so a property that callers need from either list has to be
 * named here.
 */
const APPLICATION_LIST_PATH = query(Endpoint.APPLICATIONS, {
  fields: [
    'id',
    'name',
    'order',
    'hidden',
    'settings',
    'solution',
    'structure',
    'structure_layout',
    'field_permissions',
  ],
});

const LinkedApplications = v.looseObject({
  linked_applications: validItems(v.looseObject({ id: v.string(), name: Label })),
});
/**
 * The parts stay `unknown` here because `duplicateApplication` hands each one to its own repairs,
 * which know the full shape.
 */
const Copy = v.looseObject({ application: v.unknown(), reports: v.unknown() });
const Moved = v.looseObject({ application: v.unknown() });
const Places = validItems(v.looseObject({ id: v.string(), order: v.number() }));

export class ApplicationService {
  static async getApplications(alerts?: AlertOption) {
    // The signal is read at call time, so the request belongs to whatever is current then.
    // `alerts` is spread last and wins over options set before it.
    const options = { signal: requestSignal.current, ...alerts };
    return applicationRepairs.list((await api.get(APPLICATION_LIST_PATH, options)).data);
  }

  /** The workspace's own applications, such as those of members and teams. */
  static async getSystemApplications(alerts?: AlertOption) {
    // Adds a parameter to a path that already has a query, so `query` must be able to extend one.
    const url = query(APPLICATION_LIST_PATH, { system: true });
    const options = { signal: requestSignal.current, ...alerts };
    return applicationRepairs.list((await api.get(url, options)).data);
  }

  static async getApplicationById(applicationId: string) {
    const options = { signal: requestSignal.current, mayBeDeleted: true, ...quietly };
    return required(applicationRepairs.item((await api.get(applicationPath(applicationId), options)).data));
  }

  /** The same, but with alerts. Resolves to undefined when somebody has deleted the application. */
  static async findApplication(applicationId: string, alerts?: AlertOption) {
    // `undefined` stands only for a deleted application. Any other answer has to yield an
    // application through `required`, so callers can tell the two cases apart.
    const data = await getUnlessDeleted(applicationPath(applicationId), alerts);
    return data === undefined ? undefined : required(applicationRepairs.item(data));
  }

  /** The applications with linked-record fields that point to this one: none when it is gone already. */
  static async isDeleteSafe(applicationId: string) {
    // An application that is gone gets the same shape with an empty list, so callers need no
    // separate case for it.
    const data = await getUnlessDeleted(`${applicationPath(applicationId)}delete_is_safe/`);
    return data === undefined ? { linked_applications: [] } : readBody(LinkedApplications, data);
  }

  static async deleteApplication(applicationId: string) {
    // `sendDeletion` makes the call itself and passes in the request option, which must reach
    // `api.delete`.
    await sendDeletion((option) => api.delete(applicationPath(applicationId), option));
  }

  static async editApplicationName(applicationId: string, name: string) {
    const { data } = await api.patch(applicationPath(applicationId), { name });
    return required(applicationRepairs.item(data));
  }

  static async editApplicationIcon(applicationId: string, icon: string) {
    await api.patch(applicationPath(applicationId), { icon });
  }

  static async duplicateApplication(applicationId: string, name: string, duplicateRecords: boolean) {
    // The suffix is joined straight on, so `applicationPath` has to end with a slash.
    const url = `${applicationPath(applicationId)}duplicate/`;
    const body = { name, duplicate_records: duplicateRecords };
    const { application, reports } = readBody(Copy, (await api.post(url, body)).data);
    return {
      application: required(applicationRepairs.item(application)),
      reports: reportRepairs.list(reports),
    };
  }

  /** Saves a single field's value when its slug is given, else all values, keyed by slug. */
  static async saveApplicationRecordField(
    applicationId: string,
    recordId: string,
    fieldSlug: string | null | undefined,
    values: unknown,
    getFieldLabel?: AxiosRequestConfig['getFieldLabel'],
  ) {
    const url = recordPath(applicationId, recordId);
    // With the slug `title` and the value `A` the body becomes `{ id, title: 'A' }`. With a null,
    // undefined or empty slug, `values` must be an object such as `{ title: 'A', done: true }`,
    // whose keys are merged into the body.
    const changes = fieldSlug ? { [fieldSlug]: values } : (values as Record<string, unknown>);
    const body = { id: recordId, ...changes };
    const options = { timeout: SAVE_LIMIT, getFieldLabel, mayBeDeleted: true };
    // URL, body and base options are built once outside the callback, so a repeated attempt sends
    // the same values. `alerts` comes last so that it can override the base options.
    const { data } = await sendRepeatable((alerts) => api.patch(url, body, { ...options, ...alerts }));
    return readRecord(data);
  }

  /** Saves a select field with changed choices. For any other field see `FieldService.changeField`. */
  static async changeField(field: FieldModel, applicationId: string) {
    // The fixed settings follow the spread and so replace whatever the field holds under those
    // names.
    await api.put(`${applicationPath(applicationId)}change_field/`, {
      ...field,
      disabled: false,
      icon: 'select-single-inverse',
      nested: [],
      pattern: null,
      placeholder: 'Select value',
    });
  }

  static async changeStructureLayout(applicationId: string, structureLayout: StructureLayout) {
    await api.patch(applicationPath(applicationId), { structure_layout: structureLayout });
  }

  /** Moves the application before the given one, or to the end. */
  static async sort(applicationId: string, nextSiblingId: string | null) {
    const body = { application: applicationId, next_sibling: nextSiblingId };
    const url = `${Endpoint.APPLICATIONS}sort/`;
    // The body names the sibling that should follow, not a number of steps, so sending it twice
    // asks for the same place.
    const { data } = await sendRepeatable((alerts) => api.post(url, body, alerts));
    // Only the first entry is returned; it is undefined when the list is empty.
    return readBody(Places, data)[0];
  }

  static async addApplication(solutionId: string, name: string) {
    // A new application starts with an empty structure, that is, without fields.
    const body = { name, solution: solutionId, structure: [] };
    return required(applicationRepairs.item((await api.post(Endpoint.APPLICATIONS, body)).data));
  }

  static async moveApplicationToSolution(applicationId: string, solutionId: string) {
    const url = `${applicationPath(applicationId)}move/`;
    // The answer wraps the application, and the result keeps that wrapping around the repaired
    // one.
    const { application } = readBody(Moved, (await api.post(url, { solution: solutionId })).data);
    return { application: required(applicationRepairs.item(application)) };
  }
}
