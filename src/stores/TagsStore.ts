import { computed, makeAutoObservable, observable } from 'mobx';
import type { TagModel } from '@/model/records/TagModel';

/** The tags of the current solution. */
export class TagsStore {
  tags: TagModel[] = [];

  constructor() {
    makeAutoObservable(
      this,
      // keepAlive: grouping looks up a tag for each record, outside of observers too.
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

  forgetWorkspace() {
    this.tags = [];
  }
}
