import { computedFn, fromResource } from 'mobx-utils';
import { BulkService } from '@/api/BulkService';
import { TagService } from '@/api/TagService';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { ApplicationListStore } from '@/stores/ApplicationListStore';
import { getStores } from '@/stores/getStores';
import type { RecordStore } from '@/stores/RecordStore';
import { ofWorkspace } from '@/utils/ofWorkspace';

type SolutionTag = Pick<TagModel, 'id' | 'label'>;

/** The application that a linked-record field links to, if it is loaded. */
export function defineLinkedApplicationBySlug(
  applicationId: string,
  applicationListStore: ApplicationListStore,
  linkedFieldSlug: string,
): ApplicationModel | undefined {
  const { linked_application: linkedId } =
    applicationListStore.getField(applicationId, linkedFieldSlug)?.params ?? {};
  return linkedId ? applicationListStore.findApplication(linkedId) : undefined;
}

/**
 * The tags of another solution. The first cell that observes them sends the only request; the cache is
 * dropped when no cell observes them any more.
 */
const tagsOfSolution = computedFn((solutionId: string) =>
  fromResource<readonly SolutionTag[]>(
    (show) => {
      // The client has already reported the error; the tags are shown without names.
      TagService.getTagsLabelBySolutionId(solutionId).then(show, () => undefined);
    },
    () => undefined,
    [],
  ),
);

export function getTagsOfSolution(solutionId: string): readonly SolutionTag[] {
  return tagsOfSolution(solutionId).current() ?? [];
}

const requested = ofWorkspace(new Set<string>());
const waiting = ofWorkspace(new Map<string, string>());
/** When each record was requested last, by the opening of a table. */
const requestedAt = ofWorkspace(new Map<string, number>());

/**
 * Fetches linked records that were not requested since the table was opened: their changes are not pushed. All cells rendered
 * together share one request.
 */
export function addBulkRecordsByRecordIds(
  recordStore: RecordStore,
  recordIds: readonly string[],
  linkedApplicationId: string,
): void {
  const { openings } = getStores().solutionStore;
  const isRecent = (id: string) => recordStore.bulkRecords.has(id) && (requestedAt.get(id) ?? 0) === openings;
  const missing = recordIds.filter((id) => !isRecent(id) && !requested.has(id));
  if (missing.length === 0) return;
  const isFirst = waiting.size === 0;
  for (const id of missing) {
    requested.add(id);
    requestedAt.set(id, openings);
    waiting.set(id, linkedApplicationId);
  }
  if (isFirst) queueMicrotask(() => void fetchWaiting(recordStore));
}

async function fetchWaiting(recordStore: RecordStore): Promise<void> {
  const refs = [...waiting].map(([record, applicationId]) => ({ record, application_id: applicationId }));
  waiting.clear();
  try {
    const records = await BulkService.fetchLinkedRecordsAsDictionary(refs);
    recordStore.mergeBulkRecords(Object.values(records));
    // Keep the missing ids in `requested`: these records were deleted, and would be requested again whenever
    // their cell renders.
    for (const id of Object.keys(records)) requested.delete(id);
  } catch {
    // The client has already reported the error; the cells omit these records.
    for (const { record } of refs) requested.delete(record);
  }
}
