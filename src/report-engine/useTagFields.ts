import { TagService } from '@/api/TagService';
import { FieldType } from '@/model/fields/FieldType';
import type { TagModel } from '@/model/records/TagModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { startLoad } from './newestLoad';

/**
 * The options of tags fields: the tags of the solution, those of the workspace's first solution, and the
 * choices of the application's tags fields.
 */
export function useTagFields() {
  const { solutionListStore, solutionTemplateStore, tagsStore } = useStores();
  const { currentApplication, currentSolution } = useRecordModalData();

  const getSolutionIds = (solutionId: string) => {
    // A previewed template belongs to another workspace than the member's solutions.
    const isPreview = solutionTemplateStore.solutionTemplateId !== '';
    const first = isPreview ? undefined : solutionListStore.solutions[0]?.id;
    return [...new Set([solutionId, first].filter((id) => id !== undefined && id !== ''))] as string[];
  };

  const getChoiceTags = (privateSolutionId = '') =>
    currentApplication.structure
      .filter((field) => field.field_type === FieldType.tagsfield)
      .flatMap(({ params }) =>
        (params?.choices ?? []).map(({ label, value }) => ({
          id: value,
          label,
          solution: params?.tag_type === 'private' ? privateSolutionId : '',
          records: [],
        })),
      );

  const loadInto = async (fetchTags: (solutionId: string) => Promise<Partial<TagModel>[]>) => {
    const isNewest = startLoad('tags');
    const lists = await Promise.all(getSolutionIds(currentSolution.id).map(fetchTags));
    // The member may have opened another solution in the meantime.
    if (!isNewest()) return;
    const tags = lists.flat().map((tag) => ({ label: '', solution: '', records: [], ...tag }) as TagModel);
    tagsStore.setTags(uniqueBy([...tags, ...getChoiceTags()], (tag) => tag.id));
  };

  return {
    /** Loads the labels needed to display tags. */
    fetchAllTagsLabel: () => loadInto((id) => TagService.getTagsLabelBySolutionId(id)),
    fetchAllTags: () => loadInto((id) => TagService.getTagsBySolutionId(id)),

    /** Fetches the available tags without storing them. */
    async fetchTagsBySolutionId(solutionId: string): Promise<TagModel[]> {
      const lists = await Promise.all(
        getSolutionIds(solutionId).map((id) => TagService.getTagsBySolutionId(id)),
      );
      return uniqueBy([...lists.flat(), ...getChoiceTags(currentSolution.id)], (tag) => tag.id);
    },
  };
}

/** Keeps the first of several items with the same key. */
function uniqueBy<T>(items: T[], getKey: (item: T) => string): T[] {
  const seen = new Set<string>();
  return items.filter((item) => {
    const key = getKey(item);
    return !seen.has(key) && Boolean(seen.add(key));
  });
}
