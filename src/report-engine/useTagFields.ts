import { quietly, type AlertOption } from '@/api/api';
import { TagService } from '@/api/TagService';
import { renew } from '@/live/renew';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { startLoad } from './newestLoad';

/** Also for the columns of sub-items. */
export function hasTags({ field_type: type, params }: FieldModel): boolean {
  return type === FieldType.tagsfield || Boolean(params.structure?.some(hasTags));
}

function getSolutionIds(solutionId: string): string[] {
  const { solutionListStore, solutionTemplateStore } = getStores();
  // A previewed template belongs to another workspace than the member's solutions.
  const isPreview = solutionTemplateStore.solutionTemplateId !== '';
  const first = isPreview ? undefined : solutionListStore.solutions[0]?.id;
  return [...new Set([solutionId, first].filter((id) => id !== undefined && id !== ''))] as string[];
}

function getChoiceTags({ structure }: ApplicationModel, privateSolutionId = ''): TagModel[] {
  return structure
    .filter((field) => field.field_type === FieldType.tagsfield)
    .flatMap(({ params }) =>
      (params?.choices ?? []).map(({ label, value }) => ({
        id: value,
        label,
        solution: params?.tag_type === 'private' ? privateSolutionId : '',
        records: [],
      })),
    );
}

async function loadTags(
  application: ApplicationModel,
  solutionId: string,
  fetchTags: (solutionId: string) => Promise<Partial<TagModel>[]>,
): Promise<void> {
  const { tagsStore } = getStores();
  const isNewest = startLoad('tags');
  tagsStore.setIsLoading(true);
  try {
    const lists = await Promise.all(getSolutionIds(solutionId).map(fetchTags));
    // The member may have opened another solution in the meantime.
    if (!isNewest()) return;
    const tags = lists.flat().map((tag) => ({ label: '', solution: '', records: [], ...tag }) as TagModel);
    tagsStore.setTags(uniqueBy([...tags, ...getChoiceTags(application)], (tag) => tag.id));
  } finally {
    if (isNewest()) tagsStore.setIsLoading(false);
  }
}

/** Call this when an application comes on the screen anew: others may have added or renamed tags. */
export function renewTags(application: ApplicationModel, solutionId: string): void {
  if (!application.structure.some(hasTags)) return;
  const fetchLabels = (id: string) => TagService.getTagsLabelBySolutionId(id, quietly);
  void renew(`tags of ${application.id}`, () => loadTags(application, solutionId, fetchLabels));
}

/**
 * The options of tags fields: the tags of the solution, those of the workspace's first solution, and the
 * choices of the application's tags fields.
 */
export function useTagFields() {
  const { currentApplication, currentSolution } = useRecordModalData();
  return {
    /** Loads the labels needed to display tags. */
    fetchAllTagsLabel: (alerts?: AlertOption) =>
      loadTags(currentApplication, currentSolution.id, (id) =>
        TagService.getTagsLabelBySolutionId(id, alerts),
      ),
    fetchAllTags: () =>
      loadTags(currentApplication, currentSolution.id, (id) => TagService.getTagsBySolutionId(id)),

    /** Fetches the available tags without storing them. */
    async fetchTagsBySolutionId(solutionId: string): Promise<TagModel[]> {
      const lists = await Promise.all(
        getSolutionIds(solutionId).map((id) => TagService.getTagsBySolutionId(id)),
      );
      return uniqueBy(
        [...lists.flat(), ...getChoiceTags(currentApplication, currentSolution.id)],
        (tag) => tag.id,
      );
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
