import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { usePlaceInAddress } from '@/ui/navigation/usePlaceInAddress';
import { useRegisterFields } from './form/useRegisterFields';
import { noticeDeletion } from './noticeDeletion';
import { RecordFormView } from './RecordFormView';
import { useFieldData } from './useFieldData';
import { useForgetOnClose } from './useForgetOnClose';
import { useLiveRecord } from './useLiveRecord';
import { useLoadedRecord } from './useLoadedRecord';
import { useTableChannels } from './useTableChannels';
import { WaitingForm } from './WaitingForm';

/** A table opens the form with the whole record, a link only with its id. */
function isWhole(record: Partial<RecordModel>): record is RecordModel {
  return Boolean(record.application_id && record.last_updated);
}

/** The screen of an existing record. */
export const EditRecordModal = observer(function EditRecordModal() {
  const { currentRecord: known, applicationId } = useParams('editRecord');
  // Before the record is loaded, so that no change is missed.
  useTableChannels(applicationId);
  useForgetOnClose();
  const { record: loaded, isSlow } = useLoadedRecord();
  const record = loaded ?? (isWhole(known) ? known : undefined);
  if (record) return <EditForm record={record} isLoading={!loaded} />;
  return <WaitingForm>{isSlow ? <SimpleLoader /> : null}</WaitingForm>;
});

const EditForm = observer(function EditForm({
  record,
  isLoading,
}: {
  record: RecordModel;
  isLoading: boolean;
}) {
  const { structure, structure_layout: layout } = useRecordModalData().currentApplication;
  const form = useRegisterFields(structure, record, { layout, isLoading });
  useFieldData(true);
  usePlaceInAddress(record.id);
  const hasAccess = useLiveRecord(form, record.application_id, record.id);
  useLayoutEffect(() => {
    if (isLoading) return;
    noticeDeletion(form, record);
    form.finishLoading(record);
  }, [form, record, isLoading]);
  return <RecordFormView form={form} hasAccess={hasAccess} />;
});
