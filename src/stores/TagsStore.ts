import { makeAutoObservable, observable } from 'mobx';
import type { TagModel } from '@/model/TagModel';

/** The tags of the current solution. */
export class TagsStore {
  tags: TagModel[] = [];

  constructor() {
    makeAutoObservable(this, { tags: observable.shallow }, { autoBind: true });
  }

  get tagsById(): ReadonlyMap<string, TagModel> {
    return new Map(this.tags.map((tag) => [tag.id, tag]));
  }

  setTags(tags: TagModel[]) {
    this.tags = tags;
  }
}
