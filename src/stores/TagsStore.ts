import { computed, makeAutoObservable, observable } from 'mobx';
import type { TagModel } from '@/model/records/TagModel';
import { isEqual } from '@/utils/lists';
import { AskingMap } from './AskingMap';
import { askFor } from './missing';

/** The tags of the current solution. */
export class TagsStore {
  tags: TagModel[] = [];
  isLoading = false;

  constructor() {
    makeAutoObservable(
      this,
      // keepAlive: grouping looks up a tag for each record, outside of observers too.
      { tags: observable.shallow, tagsById: computed({ keepAlive: true }) },
      { autoBind: true },
    );
  }

  /** A tag that is missing here has been created since, and is asked for. */
  get tagsById(): AskingMap<TagModel> {
    return new AskingMap(
      this.tags.map((tag) => [tag.id, tag]),
      (id) => askFor('tag', id),
    );
  }

  setTags(tags: TagModel[]) {
    // They are often loaded again: only a change is to re-render.
    if (!isEqual(this.tags, tags)) this.tags = tags;
  }

  /** Adds those that are not there yet. */
  addTags(tags: Pick<TagModel, 'id' | 'label'>[]) {
    const added = tags.filter(({ id }) => !this.tagsById.peek(id));
    this.tags = [...this.tags, ...added.map((tag) => ({ solution: '', records: [], ...tag }))];
  }

  setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading;
  }

  forgetWorkspace() {
    this.tags = [];
    this.isLoading = false;
  }
}
