/*
 * Lets the user pick linked records for a condition, or type a text if the comparison is not in
 * `idListComparisons`. The stored ids are first matched with records that the stores already hold;
 * if some are missing, `useLinkableRecords` supplies more. The row shows the titles found, and the
 * sheet passes its selection directly to `onChange`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { LinkedStandardDisplay } from '@/cells/parts/LinkedStandardDisplay';
import { getTitle } from '@/fields/getTitle';
import { getLinkedRecords } from '@/fields/linkedRecords';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Comparisons } from '@/model/reports/Comparisons';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { LinkedRecordsModal } from '../../choosers/LinkedRecordsModal';
import { useLinkableRecords } from '../../choosers/useLinkableRecords';
import { idListComparisons } from './idListComparisons';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

/** Linked records, or a text to compare their titles with. */
export function LinkedRecordInput(props: ValueInputProps) {
  return idListComparisons.includes(props.comparison) ? <ModalInput {...props} /> : <TextInput {...props} />;
}

const ModalInput = observer(function ModalInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const stores = useStores();
  const [isChoosing, setIsChoosing] = useState(false);
  const { applicationId } = useSolutionIdContext();
  const ids = asList(value).map(plainText);
  // The records that the report's own records link to are already loaded.
  const isNamed = getLinkedRecords(ids, stores, applicationId).length === ids.length;
  // Needed while the sheet is open or an id has no record yet. With two ids and one record found,
  // 1 !== 2 asks for the records although the sheet is closed; without ids, 0 === 0 and they wait
  // until it opens.
  const { records, isLoading, placeholder } = useLinkableRecords(
    field.params.linked_application,
    isChoosing || !isNamed,
  );
  // During loading this may be an empty array, which `ValueRow` treats as a value: the row stays
  // blank instead of showing the placeholder as if nothing were selected.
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
        placeholder={placeholder}
        onChange={onChange}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
});
