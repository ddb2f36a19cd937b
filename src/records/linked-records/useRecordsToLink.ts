import { RecordService } from '@/api/RecordService';
import { asList, plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { readLinkedRecordFilter } from '@/report-engine/linkedRecordFilter';
import { useFilterNew } from '@/report-engine/useFilterNew';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { filterMap } from '@/utils/lists';
import type { RecordForm } from '../form/RecordForm';
import { getFieldsToLoad } from './getFieldsToLoad';
import { getPickerFields } from './getPickerFields';

const none: RecordModel[] = [];

/** Loads the linkable records of a field, each time the picker opens. */
export function useRecordsToLink({ params }: FieldModel, recordId: string, form: RecordForm) {
  const { applicationListStore, recordStore } = useStores();
  const application = applicationListStore.findApplication(params.linked_application ?? '');
  const filter =
    readLinkedRecordFilter(params.select_record_modal_filter_data) ??
    readLinkedRecordFilter(params.filter_data);
  const structure = application?.structure ?? [];
  const shownFields = getPickerFields(params, structure);
  const { getFilteredRecords } = useFilterNew(filter, structure, application?.id, shownFields);

  const applicationId = application?.id ?? '';

  /** A filter by the client of a task follows the one that was chosen a moment ago, and is not saved yet. */
  const getChosen = (slugs: readonly string[]) => {
    if (slugs.some((slug) => form.getField(slug)?.field_type !== FieldType.linkedrecordfield))
      return undefined;
    const ids = slugs.flatMap((slug) => asList(form.getValue(slug)).map(plainText));
    const records = filterMap(ids, (id) => recordStore.bulkRecords.get(id));
    return records.length === ids.length ? records : undefined;
  };
  const { data, ...state } = useLoad(
    applicationId || undefined,
    async () => {
      const fields = getFieldsToLoad(structure, [
        ...shownFields.map(({ slug }) => slug),
        // The form shows the chosen records on cards of its own.
        ...(params.visible_fields ?? []),
        ...(filter?.fields ?? []).map(({ field }) => field),
      ]);
      const { items } = await RecordService.fetchRecordsByApplicationId(applicationId, { fields });
      recordStore.setRecordRelatedRecords(items);
      // Filters read the edited record's values through this id; an unsaved record has none yet.
      recordStore.setCurrentRecordId(recordId || undefined);
      const { recordsForDisplay, relatedRecords } = await getFilteredRecords(items, getChosen);
      return { records: [...recordsForDisplay], relatedRecords };
    },
    // The form of a new linked record reads this list to check unique values.
    ({ records }) => recordStore.setRecordModalBulkRecord(applicationId, records),
  );
  return { ...state, records: data?.records ?? none, relatedRecords: data?.relatedRecords ?? none };
}
