import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { SpotlightItem, SpotlightItems } from '@/model/reports/SpotlightItem';
import { SpotlightType } from '@/model/reports/SpotlightType';

export const DEFAULT_SPOTLIGHT_ITEMS: SpotlightItems = Object.freeze({});

/** The records and cells of each report that are coloured by its highlighting rules. */
export class SpotlightItemsStore {
  dictionary = new Map<string, SpotlightItems>();

  private recordItems = computedFn((reportId: string) => {
    const items = new Map<string, SpotlightItem>();
    for (const item of Object.values(this.get(reportId))) {
      if (item.type === SpotlightType.record && !items.has(item.recordId)) items.set(item.recordId, item);
    }
    return items;
  });

  constructor() {
    makeAutoObservable<this, 'recordItems'>(
      this,
      { dictionary: observable.shallow, recordItems: false },
      { autoBind: true },
    );
  }

  get(reportId: string): SpotlightItems {
    return this.dictionary.get(reportId) ?? DEFAULT_SPOTLIGHT_ITEMS;
  }

  /** The highlight of the whole record. */
  getRecordItem(reportId: string, recordId: string): SpotlightItem | undefined {
    return this.recordItems(reportId).get(recordId);
  }

  /** The highlight of a single cell. */
  getFieldItem(reportId: string, recordId: string, slug: string): SpotlightItem | undefined {
    const item = this.get(reportId)[recordId + slug];
    return item?.type === SpotlightType.field ? item : undefined;
  }

  set(reportId: string, items: SpotlightItems) {
    this.dictionary.set(reportId, items);
  }

  add(reportId: string, items: SpotlightItems) {
    this.dictionary.set(reportId, { ...this.get(reportId), ...items });
  }

  clear(reportId: string) {
    this.dictionary.set(reportId, DEFAULT_SPOTLIGHT_ITEMS);
  }

  forgetWorkspace() {
    this.dictionary.clear();
  }
}
