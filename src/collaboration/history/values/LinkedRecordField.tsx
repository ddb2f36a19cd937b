/*
 * Shows the titles of the linked records before and after a change. Titles are looked up in the
 * record store, and ids that it does not know are fetched together and merged into it. Rendering
 * does not wait for that: a title that is not found is left out.
 */
import { observer } from 'mobx-react-lite';
import { quietly } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { getTitle } from '@/fields/getTitle';
import { flatList, plainText } from '@/fields/readValue';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { filterMap } from '@/utils/lists';
import type { HistoryValueProps } from './HistoryValueProps';
import { textOnEachSide } from './textOnEachSide';
import { getParams } from './TwoSides';

const idsOf = (value: unknown) => flatList(value).map(plainText);

/**
 * Tries the related records of the current application first and the bulk records second. The
 * result is undefined if neither has the id.
 */
function useFindRecord() {
  const { recordStore } = useStores();
  const { currentApplication } = useRecordModalData();
  return (id: string) =>
    recordStore.getRelatedRecord(currentApplication.id, id) ?? recordStore.bulkRecords.get(id);
}

/**
 * No ids give null, while ids of which none is found give an empty text. With `client1` known and
 * `gone` unknown, the text is the title of `client1` alone, without a comma.
 */
function useTitles() {
  const findRecord = useFindRecord();
  return (value: unknown) => {
    const ids = idsOf(value);
    return ids.length === 0 ? null : filterMap(ids, findRecord).map(getTitle).join(', ');
  };
}

/**
 * Created once, outside the component: a new component type on each render would make React mount
 * it anew.
 */
const Titles = textOnEachSide(useTitles);

/** The names of linked records. Those that were removed from the field are not loaded with the record. */
export const LinkedRecordField = observer(function LinkedRecordField(props: HistoryValueProps) {
  const { recordStore } = useStores();
  const findRecord = useFindRecord();
  const applicationId = getParams(props.fieldParams).linked_application;
  const missing = [...idsOf(props.prevValue), ...idsOf(props.currentValue)].filter((id) => !findRecord(id));
  // The joined ids are the key of the load. It is undefined if the settings name no linked
  // application or nothing is missing, and the `!` in the request relies on that check.
  useLoad(
    applicationId && missing.length > 0 ? missing.join() : undefined,
    () =>
      BulkService.fetchLinkedRecordsWithParams(
        missing.map((record) => ({ application_id: applicationId!, record })),
        quietly,
      ),
    (records) => recordStore.mergeBulkRecords(records),
  );
  return <Titles {...props} />;
});
