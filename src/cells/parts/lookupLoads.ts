import { computedFn, fromResource } from 'mobx-utils';
import { BulkService } from '@/api/BulkService';
import { TagService } from '@/api/TagService';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { ApplicationListStore } from '@/stores/ApplicationListStore';
import type { RecordStore } from '@/stores/RecordStore';

type SolutionTag = Pick<TagModel, 'id' | 'label'>;

/** The application that a linked-record field points to, when it is loaded. */
export function defineLinkedApplicationBySlug(
  applicationId: string,
  applicationListStore: ApplicationListStore,
  linkedFieldSlug: string,
): ApplicationModel | undefined {
  const { linked_application: linkedId } =
    applicationListStore.getField(applicationId, linkedFieldSlug)?.params ?? {};
  return linkedId ? applicationListStore.applications.get(linkedId) : undefined;
}

/**
 * The tags of a solution that is not the current one. The first cell that observes them sends the one request;
 * when the last one is gone they are forgotten.
 */
const tagsOfSolution = computedFn((solutionId: string) =>
  fromResource<readonly SolutionTag[]>(
    (show) => {
      // The client has reported the failure; the tags then stay without names.
      TagService.getTagsLabelBySolutionId(solutionId).then(show, () => undefined);
    },
    () => undefined,
    [],
  ),
);

export function getTagsOfSolution(solutionId: string): readonly SolutionTag[] {
  return tagsOfSolution(solutionId).current() ?? [];
}

const requested = new Set<string>();
const waiting = new Map<string, string>();

/** Fetches the records that no cell has fetched yet. All cells drawn together share one request. */
export function addBulkRecordsByRecordIds(
  recordStore: RecordStore,
  recordIds: readonly string[],
  linkedApplicationId: string,
): void {
  const missing = recordIds.filter((id) => !recordStore.bulkRecords.has(id) && !requested.has(id));
  if (missing.length === 0) return;
  const isFirst = waiting.size === 0;
  for (const id of missing) {
    requested.add(id);
    waiting.set(id, linkedApplicationId);
  }
  if (isFirst) queueMicrotask(() => void fetchWaiting(recordStore));
}

async function fetchWaiting(recordStore: RecordStore): Promise<void> {
  const refs = [...waiting].map(([record, applicationId]) => ({ record, application_id: applicationId }));
  waiting.clear();
  try {
    const records = await BulkService.fetchLinkedRecordsAsDictionary(refs);
    recordStore.addBulkRecords(records);
    // The others are gone: they are not asked for again whenever their cell comes into sight.
    for (const id of Object.keys(records)) requested.delete(id);
  } catch {
    // The client has reported the failure; the cells leave these records out.
    for (const { record } of refs) requested.delete(record);
  }
}
