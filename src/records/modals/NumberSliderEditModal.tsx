import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getProgressVariantByIndex } from '@/cells/parts/progressSizes';
import { Slider } from '@/cells/parts/Slider';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { signedKeyboard } from '@/ui/inputs/signedKeyboard';
import { useWholeNumberText } from '@/ui/inputs/useWholeNumberText';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { normalizeSliderValue, type SliderDraft } from './numericValues';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

export function NumberSliderEditModal() {
  return (
    <EditSheet name={Modal.numberSliderEditModal} testID="number-slider-field-edit-modal" isSafeTopInset>
      <SliderEditor />
    </EditSheet>
  );
}

const SliderEditor = observer(function SliderEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done, close } = useEditModal();
  const [draft, setDraft, first] = useDraft(field.slug, () => (value ?? '') as SliderDraft);
  const { text, change } = useWholeNumberText(draft, setDraft);

  const { min_value, max_value, value_increment, required, color, display_format: format } = field.params;
  const min = min_value ?? 0;
  const max = max_value ?? 0;
  const number = typeof draft === 'string' ? Number.parseInt(draft, 10) : draft;
  const isTooLarge = number > max;
  const isTooSmall = number < min;
  const finish = () => {
    if (isTooLarge || isTooSmall || (required && Number.isNaN(number))) return;
    if (draft === first) close();
    else done(Number.isNaN(number) ? '' : number);
  };

  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={styles.body}>
        <HighlightedInput
          testID="number-slider-input"
          accessibilityLabel={field.label}
          value={text}
          onChangeText={change}
          onSubmitEditing={finish}
          keyboardType={signedKeyboard}
        />
        <EditMessage>
          {isTooLarge
            ? t('validation-errors.max-length', { $maxLength: max })
            : isTooSmall
              ? t('validation-errors.min-length', { $minLength: min })
              : ''}
        </EditMessage>
        <Slider
          testID="number-slider"
          accessibilityLabel={field.label}
          value={normalizeSliderValue(draft, min, max) ?? min}
          onValueChange={setDraft}
          minValue={min}
          maxValue={max}
          step={value_increment ?? undefined}
          color={color || adaptiveSolutionColor}
          variant={getProgressVariantByIndex(format)}
        />
      </View>
    </>
  );
});
