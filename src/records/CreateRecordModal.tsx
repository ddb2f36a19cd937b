import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useRegisterFields } from './form/useRegisterFields';
import { newRecordTemplate } from './newRecordTemplate';
import { RecordFormView } from './RecordFormView';
import { useFieldData } from './useFieldData';
import { useForgetOnClose } from './useForgetOnClose';
import { useNewDefaults } from './useNewDefaults';
import { useTableChannels } from './useTableChannels';

/** The screen for creating a record, which starts with the fields' default values. */
export const CreateRecordModal = observer(function CreateRecordModal() {
  const { memberStore, recordStore } = useStores();
  const { modalKey, currentApplication } = useRecordModalData();
  const { parentRecordId, symmetricFieldSlug, values = {} } = useParams('createRecord');
  const { fetchTags } = useFieldData(false);
  useTableChannels(currentApplication.id);
  useForgetOnClose();

  const [template] = useState(() => ({
    ...newRecordTemplate(currentApplication, memberStore),
    ...values,
    // Link the new record back to the one from whose form it was created.
    ...(symmetricFieldSlug && parentRecordId ? { [symmetricFieldSlug]: [parentRecordId] } : null),
  }));
  useEffect(() => {
    recordStore.setRecordTemplate(modalKey, template as unknown as RecordModel);
    void fetchTags();
    // Only on mount.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  const form = useRegisterFields(currentApplication.structure, template, {
    layout: currentApplication.structure_layout,
  });
  useNewDefaults(form, currentApplication.structure, values);
  return <RecordFormView form={form} isCreateRecord />;
});
