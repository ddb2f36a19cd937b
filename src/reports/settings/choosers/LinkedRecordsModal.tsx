import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { LinkedStandardDisplay } from '@/cells/parts/LinkedStandardDisplay';
import { getTitle } from '@/fields/getTitle';
import { useTranslation } from '@/i18n/useTranslation';
import type { RecordModel } from '@/model/records/RecordModel';
import { ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { toggleValue } from '@/utils/lists';
import { ChooserRow } from './ChooserRow';

type Props = {
  isVisible: boolean;
  records: RecordModel[];
  /** The ids of the records that are selected when the sheet opens. */
  inputItem: readonly string[];
  /** Shows round marks; several records can still be selected. */
  isSingleSelect: boolean;
  /** Shown instead of the records, for example while they are loading. */
  placeholder?: ReactNode;
  /** Receives the ids of the selected records in the order of selection. */
  onChange: (ids: string[]) => void;
  onClose: () => void;
};

/** Chooses records of a linked table. */
export const LinkedRecordsModal = observer(function LinkedRecordsModal({
  isVisible,
  records,
  inputItem,
  isSingleSelect,
  placeholder,
  onChange,
  onClose,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [selection, setSelection] = useState<readonly string[]>();
  const selected = selection ?? inputItem;
  const close = () => {
    setSelection(undefined);
    onClose();
  };
  return (
    <ChooserSheet
      testID="linked-records-fields-modal"
      isVisible={isVisible}
      title={t('filter.fields.linked-record')}
      items={records}
      keyOf={({ id }) => id}
      nameOf={getTitle}
      placeholder={placeholder}
      selection={selected}
      onClose={close}
      onDone={() => {
        onChange([...selected]);
        close();
      }}
      renderItem={(record) => (
        <ChooserRow
          label={getTitle(record)}
          isSelected={selected.includes(record.id)}
          isSingleSelect={isSingleSelect}
          color={adaptiveSolutionColor}
          onPress={() => setSelection(toggleValue(selected, record.id))}
        >
          <LinkedStandardDisplay onGrid title={getTitle(record)} />
        </ChooserRow>
      )}
    />
  );
});
