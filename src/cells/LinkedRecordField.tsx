import { observer } from 'mobx-react-lite';
import { getTitle } from '@/fields/getTitle';
import { oncePerList } from '@/fields/oncePerList';
import { flatList, plainText } from '@/fields/readValue';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import type { RecordStore } from '@/stores/RecordStore';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { LinkedStandardDisplay } from './parts/LinkedStandardDisplay';
import { ValueRow } from './parts/ValueRow';

const positionsById = oncePerList(
  (records: readonly RecordModel[]) => new Map(records.map((record, index) => [record.id, index])),
);

/** The records in the application's order, followed by those that a lookup has fetched. */
function getLinkedRecords(store: RecordStore, applicationId: string, ids: readonly string[]): RecordModel[] {
  const records = filterMap(
    ids,
    (id) => store.getRelatedRecord(applicationId, id) ?? store.bulkRecords.get(id),
  ).filter((record) => !isRecordDeleted(record));
  if (records.length < 2) return records;
  const positions = positionsById(store.getRelatedRecords(applicationId));
  const positionOf = (record: RecordModel) => positions.get(record.id) ?? Infinity;
  return records.sort((a, b) => (positionOf(a) < positionOf(b) ? -1 : Number(positionOf(a) > positionOf(b))));
}

export const LinkedRecordField = observer(function LinkedRecordField({
  fieldValue,
  ...views
}: FieldCellProps) {
  const { recordStore } = useStores();
  const { applicationId } = useCurrentSolution();
  const ids = flatList(fieldValue).map(plainText).filter(Boolean);
  const records = getLinkedRecords(recordStore, applicationId, ids);
  return (
    <CellFrame {...views} isEmpty={records.length === 0}>
      <ValueRow>
        {records.map((record) => (
          <LinkedStandardDisplay key={record.id} onGrid title={getTitle(record)} />
        ))}
      </ValueRow>
    </CellFrame>
  );
});
