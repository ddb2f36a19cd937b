import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { RecordModel } from '@/model/records/RecordModel';
import type { SpotlightItem, SpotlightItems } from '@/model/reports/SpotlightItem';
import { SpotlightType } from '@/model/reports/SpotlightType';
import { isEqual } from '@/utils/lists';
import { getStores } from './getStores';

/** What the highlighting rules of a report make of its records. */
export interface ReportSpotlights {
  applicationId: string;
  getItems(record: RecordModel): SpotlightItems | undefined;
  /** Whether any of the records has items. */
  hasItems(records: readonly RecordModel[]): boolean;
}

/**
 * The records and cells of each report that are coloured by its highlighting rules. The colours of a record are worked
 * out when it is shown, and again only when the record or the rules change.
 */
export class SpotlightItemsStore {
  /** By report. */
  dictionary = new Map<string, ReportSpotlights>();

  /** Whether the report's rules highlight anything. */
  hasItems = computedFn((reportId: string): boolean => {
    const spotlights = this.dictionary.get(reportId);
    if (!spotlights) return false;
    return spotlights.hasItems(getStores().solutionRecordsStore.getRecords(spotlights.applicationId));
  });

  private readonly getItems = computedFn(
    (reportId: string, recordId: string): SpotlightItems | undefined => {
      const spotlights = this.dictionary.get(reportId);
      if (!spotlights) return undefined;
      const record = getStores().solutionRecordsStore.getRecord(spotlights.applicationId, recordId);
      return record && spotlights.getItems(record);
    },
    // Most changes of a record leave its colours alone.
    { equals: isEqual },
  );

  constructor() {
    makeAutoObservable<this, 'getItems'>(
      this,
      { dictionary: observable.shallow, hasItems: false, getItems: false },
      { autoBind: true },
    );
  }

  /** The highlight of the whole record. */
  getRecordItem(reportId: string, recordId: string): SpotlightItem | undefined {
    const items = this.getItems(reportId, recordId);
    return items && Object.values(items).find(({ type }) => type === SpotlightType.record);
  }

  /** The highlight of a single cell. */
  getFieldItem(reportId: string, recordId: string, slug: string): SpotlightItem | undefined {
    const item = this.getItems(reportId, recordId)?.[recordId + slug];
    return item?.type === SpotlightType.field ? item : undefined;
  }

  set(reportId: string, spotlights: ReportSpotlights) {
    this.dictionary.set(reportId, spotlights);
  }

  forgetWorkspace() {
    this.dictionary.clear();
  }
}
