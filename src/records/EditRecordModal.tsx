import { observer } from 'mobx-react-lite';
import type { RecordModel } from '@/model/records/RecordModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useRegisterFields } from './form/useRegisterFields';
import { RecordFormView } from './RecordFormView';
import { useFieldData } from './useFieldData';
import { useLiveRecord } from './useLiveRecord';
import { useLoadedRecord } from './useLoadedRecord';
import { WaitingForm } from './WaitingForm';

/** The screen of an existing record. */
export const EditRecordModal = observer(function EditRecordModal() {
  const { record, isSlow } = useLoadedRecord();
  if (record) return <EditForm record={record} />;
  return <WaitingForm>{isSlow ? <SimpleLoader /> : null}</WaitingForm>;
});

const EditForm = observer(function EditForm({ record }: { record: RecordModel }) {
  const { structure, structure_layout: layout } = useRecordModalData().currentApplication;
  const form = useRegisterFields(structure, record, layout);
  useFieldData(true);
  useLiveRecord(form, record.application_id, record.id);
  return <RecordFormView form={form} />;
});
