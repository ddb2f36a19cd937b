/*
 * Posts lists of record references and reads the answers with `readRecords`. The references travel
 * in the request body, while the choice of fields, where there is one, sits in the URL.
 */
import { filterMap, makeDictionary } from '@/utils/lists';
import { api, type AlertOption } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { readRecords } from './readRecords';
import { requestSignal } from './requestSignal';

export interface LinkedRecordRef {
  application_id: string;
  record: string;
}

type MaybeRefs = readonly (LinkedRecordRef | null | undefined)[];

/**
 * Lets callers pass references straight from linked-record values, in which some entries may be
 * null or undefined.
 */
const withoutGaps = (refs: MaybeRefs) => filterMap(refs, (ref) => ref);

const LINKED_RECORD_PATH = query(Endpoint.BULK_RECORDS, {
  fields: ['id', 'title', 'deletedDate', 'application_id', 'application_slug', 'name', 'full_name'],
});

/** Loads records of several applications in one request. */
export class BulkService {
  /** Complete records. */
  static async fetchLinkedRecordsWithoutParams(refs: MaybeRefs, alerts?: AlertOption) {
    // Sets no signal of its own, unlike `fetchLinkedRecordsWithParams`, so a change of
    // `requestSignal` does not affect this request.
    const options = { isLoad: true, ...alerts };
    return readRecords((await api.post(Endpoint.BULK_RECORDS, withoutGaps(refs), options)).data);
  }

  /** Only the fields needed to show a linked record's title and open it. */
  static async fetchLinkedRecordsWithParams(refs: MaybeRefs, alerts?: AlertOption) {
    // `alerts` is spread last, so its entries win over the two set here.
    const options = { isLoad: true, signal: requestSignal.current, ...alerts };
    return readRecords((await api.post(LINKED_RECORD_PATH, withoutGaps(refs), options)).data);
  }

  /** Like `fetchLinkedRecordsWithParams`, keyed by record id. */
  static async fetchLinkedRecordsAsDictionary(refs: MaybeRefs) {
    return makeDictionary(
      readRecords((await api.post(LINKED_RECORD_PATH, refs, { isLoad: true })).data),
      'id',
    );
  }
}
