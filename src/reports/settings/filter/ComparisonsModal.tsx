import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { Comparisons } from '@/model/reports/Comparisons';
import { useStores } from '@/stores/useStores';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { getComparisonOptions, TRANSLATED_COMPARISONS } from './comparisonNames';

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
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [chosen, setChosen] = useState<Comparisons>();
  const options = getComparisonOptions(field, fieldsRegistry);
  const initial = options.some(({ value }) => value === comparison) ? comparison : options[0]?.value;
  const selected = chosen ?? initial;

  const close = () => {
    setChosen(undefined);
    onClose();
  };
  return (
    <ChoiceSheet
      testID="change-comparison-modal"
      isVisible={isVisible}
      isFullHeight={false}
      tabletHeight={560}
      title={t('filter.choose-comparison')}
      onClose={close}
      header={{
        hasTopBar: true,
        leftComponent: 'none',
        rightComponent: 'done',
        onClose: () => {
          onChange(selected ?? comparison);
          close();
        },
      }}
    >
      <ScrollView role="radiogroup">
        {options.map(({ label, value }) => (
          <ChoiceRow
            key={value}
            title={TRANSLATED_COMPARISONS[value] ? t(TRANSLATED_COMPARISONS[value]) : label}
            isSelected={value === selected}
            color={adaptiveSolutionColor}
            onPress={() => setChosen(value)}
          />
        ))}
      </ScrollView>
    </ChoiceSheet>
  );
});
