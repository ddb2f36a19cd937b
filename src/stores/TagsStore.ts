import { computed, makeAutoObservable, observable } from 'mobx';
import type { TagModel } from '@/model/records/TagModel';

/** The tags of the current solution. */
export class TagsStore {
  tags: TagModel[] = [];

  constructor() {
    makeAutoObservable(
      this,
      // Kept outside of observers too: grouping asks for a tag once per record.
      { tags: observable.shallow, tagsById: computed({ keepAlive: true }) },
      { autoBind: true },
    );
  }

  get tagsById(): ReadonlyMap<string, TagModel> {
    return new Map(this.tags.map((tag) => [tag.id, tag]));
  }

  setTags(tags: TagModel[]) {
    this.tags = tags;
  }
}
