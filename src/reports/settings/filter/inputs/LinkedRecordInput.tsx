import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { RecordService } from '@/api/RecordService';
import { LinkedStandardDisplay } from '@/cells/parts/LinkedStandardDisplay';
import { getTitle } from '@/fields/getTitle';
import { getLinkedRecords } from '@/fields/linkedRecords';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { isRecordDeleted } from '@/model/records/RecordModel';
import { titleFields } from '@/model/records/titleFields';
import { Comparisons } from '@/model/reports/Comparisons';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { useLoad } from '@/ui/hooks/useLoad';
import { ChooserLoader } from '@/ui/sheets/ChooserSheet';
import { LinkedRecordsModal } from '../../choosers/LinkedRecordsModal';
import { idListComparisons } from './idListComparisons';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

/** Linked records, or a text to compare their titles with. */
export function LinkedRecordInput(props: ValueInputProps) {
  return idListComparisons.includes(props.comparison) ? <ModalInput {...props} /> : <TextInput {...props} />;
}

async function loadRecords(applicationId: string) {
  const { items } = await RecordService.fetchRecordsByApplicationId(applicationId, { fields: titleFields });
  return items.filter((record) => !isRecordDeleted(record));
}

const ModalInput = observer(function ModalInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const stores = useStores();
  const [isChoosing, setIsChoosing] = useState(false);
  const { applicationId } = useSolutionIdContext();
  const linkedId = field.params.linked_application ?? '';
  const ids = asList(value).map(plainText);
  // The records that the report's own records link to are already loaded. Load all only when they are needed.
  const isNamed = getLinkedRecords(ids, stores, applicationId).length === ids.length;
  const isNeeded = linkedId !== '' && (isChoosing || !isNamed);
  const {
    data: records = [],
    isLoading,
    hasFailed,
    retry,
  } = useLoad(isNeeded ? linkedId : undefined, () => loadRecords(linkedId));
  const chosen = getLinkedRecords(ids, stores, applicationId, records);
  return (
    <>
      <ValueRow
        testID="linked-record-create-filter"
        placeholder={t('filter.select-records')}
        onPress={() => setIsChoosing(true)}
      >
        {chosen.length > 0 || isLoading
          ? chosen.map((record) => <LinkedStandardDisplay key={record.id} onGrid title={getTitle(record)} />)
          : undefined}
      </ValueRow>
      <LinkedRecordsModal
        isVisible={isChoosing}
        records={records}
        inputItem={ids}
        isSingleSelect={comparison === Comparisons.is_exactly}
        placeholder={isLoading ? <ChooserLoader /> : hasFailed ? <LoadFailure onRetry={retry} /> : undefined}
        onChange={onChange}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
});
