import { makeAutoObservable, observable } from 'mobx';
import type { SpotlightItem, SpotlightItems } from '@/model/reports/SpotlightItem';
import { SpotlightType } from '@/model/reports/SpotlightType';
import { WatchedMap } from './WatchedMap';

/** The records and cells of each report that are coloured by its highlighting rules. */
export class SpotlightItemsStore {
  /** The highlights of each report by record id, so that a changed record only replaces its own. */
  dictionary = new Map<string, WatchedMap<SpotlightItems>>();

  constructor() {
    makeAutoObservable(this, { dictionary: observable.shallow }, { autoBind: true });
  }

  /** Whether the report's rules highlight anything. */
  hasItems(reportId: string): boolean {
    return this.dictionary.get(reportId)?.isEmpty === false;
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
    const held = this.dictionary.get(reportId);
    if (held) held.replace(items);
    else this.dictionary.set(reportId, new WatchedMap(items));
  }

  /** Replaces the highlights of some records; those without any lose the ones that they had. */
  update(reportId: string, recordIds: readonly string[], items: Map<string, SpotlightItems>) {
    const held = this.dictionary.get(reportId);
    if (!held) return this.set(reportId, items);
    for (const id of recordIds) held.set(id, items.get(id));
  }

  clear(reportId: string) {
    this.dictionary.delete(reportId);
  }

  forgetWorkspace() {
    this.dictionary.clear();
  }
}
