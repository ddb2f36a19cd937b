/*
 * Offers the comparisons that suit a field and reports the confirmed one. The options are computed
 * on each render from the field and the registry, then given translated names. The condition is
 * not touched here: the caller decides what a new comparison means for its value.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { Comparisons } from '@/model/reports/Comparisons';
import { getComparisonOptions } from '@/model/reports/getComparisonOptions';
import { useStores } from '@/stores/useStores';
import { SingleChoiceSheet } from '../SingleChoiceSheet';
import { TRANSLATED_COMPARISONS } from './comparisonNames';

interface Props {
  isVisible: boolean;
  field: FieldModel | undefined;
  comparison: Comparisons;
  onClose: () => void;
  /** Receives the selected comparison, also when it is the same as before. */
  onChange: (comparison: Comparisons) => void;
}

/** The sheet that selects a condition's comparison. */
export const ComparisonsModal = observer(function ComparisonsModal({
  isVisible,
  field,
  comparison,
  onClose,
  onChange,
}: Props) {
  const { t } = useTranslation();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  // A comparison with no entry in `TRANSLATED_COMPARISONS` keeps the label it came with.
  const options = getComparisonOptions(field, fieldsRegistry).map(({ label, value }) => ({
    label: TRANSLATED_COMPARISONS[value] ? t(TRANSLATED_COMPARISONS[value]) : label,
    value,
  }));
  // If the condition holds a comparison that the field does not offer, the first option is
  // preselected instead, so the sheet does not open on a choice missing from its list. With no
  // options at all, the selection is undefined.
  return (
    <SingleChoiceSheet
      testID="change-comparison-modal"
      isVisible={isVisible}
      title={t('filter.choose-comparison')}
      options={options}
      selected={options.some(({ value }) => value === comparison) ? comparison : options[0]?.value}
      onDone={onChange}
      onClose={onClose}
    />
  );
});
