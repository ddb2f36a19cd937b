import { useNavigation } from '@react-navigation/native';
import { when } from 'mobx';
import { isDeleted } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { RecordService } from '@/api/RecordService';
import { isAnswerLost } from '@/api/recoveries';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { FieldParams } from '@/model/fields/FieldParams';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useTagFields } from '@/report-engine/useTagFields';
import { changeRecord } from '@/stores/changeRecord';
import { DeletedError, finishChanges } from '@/stores/changeStored';
import { sharedField } from '@/stores/sharedApplication';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { LONGEST_WAIT } from '@/stores/whileSaving';
import { withBusy } from '@/stores/withBusy';
import { holdsSent, useCreateOnce } from '@/ui/hooks/useCreateOnce';
import type { CreateRecordRouteParams, EditRecordRouteParams } from '@/ui/navigation/recordRoutes';
import { getChanges } from '@/utils/getChanges';
import type { FieldValues, RecordForm } from '../form/RecordForm';
import { noticeDeletion } from '../noticeDeletion';
import { isAwaitingMember } from '../useNewDefaults';
import { saveNewTags } from './saveNewTags';
import { tellErrors } from './tellErrors';
import { updateFavoriteRecord } from './updateFavoriteRecord';
import { updateRecordsForReport } from './updateRecordsForReport';

type Params = Partial<EditRecordRouteParams & CreateRecordRouteParams>;

/**
 * Saves the form in a single request and closes it, or calls `leave` if that leads elsewhere. On an error, it stays open
 * with all changes.
 */
export function useSaveRecord(form: RecordForm) {
  const { dashboardStore, fieldStore, notificationStore, recordStore, solutionRecordsStore } = useStores();
  const { modalKey, isCreateRecord, currentRecord, currentApplication, applicationId, ...data } =
    useRecordModalData();
  const { linkedApplicationId, previousApplicationId } = data;
  const { plenxContext } = useCurrentSolution();
  const { fetchAllTags } = useTagFields();
  const navigation = useNavigation();
  const { onClose, onCreate, fromNotifications }: Params = useParams('editRecord', 'createRecord');

  const getFieldLabel = (slug: string) => form.getField(slug)?.label;

  const isTitleGenerated = () => form.getField(FieldParams.title)?.params.is_auto_generated === true;

  const template = () => recordStore.recordModals.get(modalKey)?.recordTemplate;

  const create = useCreateOnce<FieldValues, RecordModel>('record', {
    create: (values) =>
      RecordService.createRecord(applicationId, values, true, [...form.hiddenFields], getFieldLabel),
    loadCandidates: () => RecordService.fetchLatestRecords(applicationId),
    getOrigin: (record) => record.first_created,
    // The platform completes default values and generated titles in its own way.
    isSame: (record, { title, ...sent }) =>
      holdsSent(record, getChanges(template() ?? {}, isTitleGenerated() ? sent : { ...sent, title })),
    change: ({ id }, changes) => saveValues(id, changes),
  });

  const saveValues = (recordId: string, changes: FieldValues) =>
    ApplicationService.saveApplicationRecordField(applicationId, recordId, null, changes, getFieldLabel);

  /** Lists are saved as a whole: include what others have stored, even if its push message was missed. */
  const loadStoredValues = async (recordId: string) => {
    const slugs = form.slugsToLoad;
    if (slugs.length === 0) return;
    const record = await FieldService.fetchSubItems(applicationId, recordId, slugs);
    form.setStoredValues(
      Object.fromEntries(slugs.flatMap((slug) => (slug in record ? [[slug, record[slug]]] : []))),
    );
  };

  const noteIfLost = (values: FieldValues, send: (sent: FieldValues) => Promise<RecordModel>) =>
    send(values).catch((error: unknown) => {
      form.noteUncertain(isAnswerLost(error) ? values : {});
      throw error;
    });

  const change = async (recordId: string) => {
    await loadStoredValues(recordId);
    return noteIfLost(form.changedValues, (values) =>
      changeRecord(recordId, () => saveValues(recordId, values)),
    );
  };

  const takeOverCreated = (record: RecordModel) => {
    // This form was opened from another record form or from the record picker: update its list too.
    if (previousApplicationId) recordStore.pushToModalBulkRecords(applicationId, record);
    if (!previousApplicationId || previousApplicationId === applicationId) {
      solutionRecordsStore.addRecord(applicationId, record);
    }
    updateRecordsForReport('add', [record], plenxContext);
    if (currentApplication.id === linkedApplicationId) {
      onCreate?.(record);
      recordStore.setBulkRecord(record);
    }
  };

  const takeOverChanged = (record: RecordModel) => {
    noticeDeletion(form, record);
    if (fromNotifications) {
      const others = notificationStore.records.filter(({ id }) => id !== record.id);
      notificationStore.setRecords([record, ...others]);
    }
    solutionRecordsStore.updateRecordsValues(applicationId, record);
    if (recordStore.bulkRecords.has(record.id)) {
      recordStore.addRelatedRecords(recordStore.bulkRecordsArray, applicationId);
    }
    recordStore.updateLinkedRecord(record);
    if (previousApplicationId) {
      recordStore.editRecordModalBulkRecord(linkedApplicationId, record.id, record);
    }
    updateFavoriteRecord(record);
  };

  const takeOver = (record: RecordModel) => {
    dashboardStore.countSavedRecord();
    try {
      if (isCreateRecord) takeOverCreated(record);
      else takeOverChanged(record);
    } catch (error) {
      // The record was saved, so close the form despite this error: a retry would create the record again.
      void ErrorReportingService.captureException(error, { applicationId, recordId: record.id });
    }
  };

  const awaitDefaults = () =>
    when(() => !isAwaitingMember(currentApplication.structure), { timeout: LONGEST_WAIT }).catch(() => {
      // On a lost connection, some devices would wait for the members forever.
    });

  /** A new choice can be selected before it is stored. Until then, the platform refuses records that have it. */
  const awaitNewChoices = () => {
    const changed = currentApplication.structure.filter(({ slug }) => form.isChanged(slug));
    return Promise.all(changed.map((field) => finishChanges(sharedField(applicationId, field))));
  };

  const save = async () => {
    fieldStore.triggerRichTextBlur();
    await awaitNewChoices();
    if (!currentRecord) await awaitDefaults();
    await saveNewTags(form, applicationId, recordStore.recordModals.get(modalKey)?.editModal.tags ?? []);
    const send = () =>
      currentRecord
        ? change(currentRecord.id)
        : noteIfLost(form.values, (values) => create({ ...template(), ...values }));
    return loadBeneathPushes([WebsocketType.record], send, takeOver).catch((error: unknown) => {
      throw isDeleted(error)
        ? new DeletedError({ key: applicationId, name: currentRecord?.title || currentApplication.name })
        : error;
    });
  };

  const close = (leave?: () => void) => {
    form.reset();
    if (leave) leave();
    else if (onClose) onClose();
    else navigation.goBack();
    if (currentApplication.structure.some((field) => field.field_type === FieldType.tagsfield)) {
      fetchAllTags().catch((error: unknown) => ErrorReportingService.captureException(error));
    }
  };

  return async (leave?: () => void) => {
    tellErrors(form);
    const ids = { applicationId, recordId: currentRecord?.id };
    // Undefined when saving failed.
    if (await form.submit(() => withBusy(save, ids))) close(leave);
  };
}
