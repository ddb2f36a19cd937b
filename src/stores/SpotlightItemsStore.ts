import { makeAutoObservable, observable, type ObservableMap } from 'mobx';
import type { SpotlightItem, SpotlightItems } from '@/model/reports/SpotlightItem';
import { SpotlightType } from '@/model/reports/SpotlightType';

/** The highlights of a report by record id, so that a changed record only replaces its own. */
type RecordHighlights = ObservableMap<string, SpotlightItems>;

/** The records and cells of each report that are coloured by its highlighting rules. */
export class SpotlightItemsStore {
  dictionary = new Map<string, RecordHighlights>();

  constructor() {
    makeAutoObservable(this, { dictionary: observable.shallow }, { autoBind: true });
  }

  /** The highlight of the whole record. */
  getRecordItem(reportId: string, recordId: string): SpotlightItem | undefined {
    const items = this.dictionary.get(reportId)?.get(recordId);
    return items && Object.values(items).find(({ type }) => type === SpotlightType.record);
  }

  /** The highlight of a single cell. */
  getFieldItem(reportId: string, recordId: string, slug: string): SpotlightItem | undefined {
    const item = this.dictionary.get(reportId)?.get(recordId)?.[recordId + slug];
    return item?.type === SpotlightType.field ? item : undefined;
  }

  set(reportId: string, items: Map<string, SpotlightItems>) {
    this.dictionary.set(reportId, observable.map(items, { deep: false }));
  }

  /** Replaces the highlights of some records; those without any lose the ones that they had. */
  update(reportId: string, recordIds: readonly string[], items: Map<string, SpotlightItems>) {
    const held = this.dictionary.get(reportId);
    if (!held) return this.set(reportId, items);
    for (const id of recordIds) {
      const own = items.get(id);
      if (own) held.set(id, own);
      else held.delete(id);
    }
  }

  clear(reportId: string) {
    this.dictionary.delete(reportId);
  }

  forgetWorkspace() {
    this.dictionary.clear();
  }
}
