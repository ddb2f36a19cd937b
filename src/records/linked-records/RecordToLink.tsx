import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { allowsSeveral } from '@/model/fields/missingSettings';
import type { RecordModel } from '@/model/records/RecordModel';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { getPermissionsIn } from '@/stores/useWorkspacePermissions';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { HeaderDivider } from '@/ui/lists/dividers';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual, toggleValue } from '@/utils/lists';
import { RecordToLinkBody } from './RecordToLinkBody';
import { useCreateLinkedRecord } from './useCreateLinkedRecord';
import { useRecordsToLink } from './useRecordsToLink';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  body: { flex: 1 },
  skeleton: { flex: 1, padding: 16, overflow: 'hidden' },
}));

/** The picker for records to link. */
export const RecordToLink = observer(function RecordToLink() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { applicationListStore, recordStore, solutionListStore } = useStores();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, formMethods: form, recordId } = useParams('linkRecordEditor');
  const { records, relatedRecords, isLoading, hasFailed, retry } = useRecordsToLink(field, recordId, form);
  const createRecord = useCreateLinkedRecord(field, recordId);
  const [linkedIds] = useState(() => asList(form.getValue(field.slug)).map(plainText));
  const [chosen, setChosen] = useState(linkedIds);
  const application = applicationListStore.findApplication(field.params.linked_application ?? '');
  const canCreate =
    application &&
    getPermissionsIn(application, solutionListStore.currentSolution(application.solution)).canAddRecord;
  const isMultiple = allowsSeveral(field);

  const leave = useConfirmLeave(!isEqual(chosen, linkedIds));
  const link = (ids: string[]) => form.applyEdit(field.slug, linkedIds, ids);
  const submit = (ids: string[]) => {
    link(ids);
    leave();
  };
  const choose = (record: RecordModel) => {
    // The form reads linked records from this store.
    recordStore.mergeBulkRecords([record]);
    const ids = isMultiple ? toggleValue(chosen, record.id) : [record.id];
    if (isMultiple && records.length > 1) setChosen(ids);
    else submit(ids);
  };

  return (
    <View style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={application?.name ?? t('linked-record.records-to-link')}
        leftComponent="title"
        titleTextTransform="none"
        rightComponent={application ? 'done' : 'none'}
        rightComponentAction={() => submit(chosen)}
      />
      <HeaderDivider />
      {isLoading ? (
        <View style={styles.skeleton}>
          <RectangleSkeleton count={9} height={64} borderRadius={8} marginBottom={8} />
        </View>
      ) : null}
      {hasFailed ? <LoadFailure onRetry={retry} /> : null}
      {isLoading || hasFailed ? null : (
        <View style={styles.body}>
          <RecordToLinkBody
            field={field}
            records={records}
            relatedRecords={relatedRecords}
            linkedIds={linkedIds}
            chosen={chosen}
            onPress={choose}
          />
          {canCreate ? (
            <AddItemFooter
              title={t('linked-record.add-record')}
              color={adaptiveSolutionColor}
              onPress={() =>
                createRecord(application, ({ id }) => link(isMultiple ? [...chosen, id] : [id]), leave)
              }
            />
          ) : null}
        </View>
      )}
    </View>
  );
});
