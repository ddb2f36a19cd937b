import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { getProgressVariantByIndex, ProgressVariant } from '@/cells/parts/progressSizes';
import { Slider } from '@/cells/parts/Slider';
import { NumberSliderPrefix, NumberSliderWrapper } from '@/cells/parts/sliderTexts';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { Colors } from '@/model/colors/Colors';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { signedKeyboard } from '@/ui/inputs/signedKeyboard';
import { TextInput } from '@/ui/inputs/TextInput';
import { NO_NUMBER, useNumberText } from '@/ui/inputs/useNumberText';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { ColorSetting } from '../controls/ColorSetting';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { useIsStored } from '../controls/useIsStored';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

const TEXTS = 'field-types.number-slider.settings';
const FORMATS = 'fields.create-field.settings.choose-format-bottom-sheet';
const LIMIT = 9999;
const DEFAULT_MAX = 100;
const SAMPLE_PERCENT = 30;
const steps = Array.from({ length: 100 }, (_, index) => index + 1);

/** A bound of the range: a number, or a text while there is none. */
type Bound = number | string | null | undefined;

/** The number at 30 percent of the range. */
function getSampleNumber(min: Bound, max: Bound): number {
  if (typeof min !== 'number' || (typeof max === 'string' && max !== '')) return SAMPLE_PERCENT;
  const share = (SAMPLE_PERCENT / 100) * (Number(max) - min);
  return Math.sign(min + share) * Math.round(Math.abs(min + share));
}

function SampleSlider({ size, color, text }: { size?: ProgressVariant; color: string; text: string }) {
  return (
    <NumberSliderWrapper style={{ alignSelf: 'stretch' }}>
      <Slider
        disabled
        isShowThumb={false}
        value={SAMPLE_PERCENT}
        variant={size}
        color={color}
        borderRadius={8}
        style={{ flex: 1 }}
      />
      <NumberSliderPrefix isMarginLeft>{text}</NumberSliderPrefix>
    </NumberSliderWrapper>
  );
}

export function NumberSliderSettings() {
  const { t } = useTranslation();
  const settings = useSettings();
  const color = settings.color ?? Colors.bGreen;
  const number = getSampleNumber(settings.min_value ?? 0, settings.max_value ?? DEFAULT_MAX);
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="choose-format-dropdown"
        name="display_format"
        standard={2}
        listTitle={t(`${FORMATS}.choose-format`)}
        preview={
          <SampleSlider
            size={getProgressVariantByIndex(settings.display_format ?? 2)}
            color={color}
            text={String(number)}
          />
        }
        options={Object.values(ProgressVariant).map((size, index) => ({
          value: index + 1,
          label: titleCase(t(`${FORMATS}.display-formats.${size}`)),
          sample: <SampleSlider size={size} color={color} text={String(SAMPLE_PERCENT)} />,
        }))}
      />
      <ColorSetting standard={Colors.bGreen} title={t(`${TEXTS}.color`)} />
      <RangeSettings />
      <StepSetting />
      <RequiredSetting />
    </SettingsWrapper>
  );
}

const RangeSettings = observer(function RangeSettings() {
  const { t } = useTranslation();
  const { trigger } = useFormContext();
  const isStored = useIsStored();
  const isEmpty = (bound: Bound) => bound === '' || bound === null;
  const [min, setMin, minError] = useSetting('min_value', 0, (bound): string | boolean => {
    if (isEmpty(bound)) return t('validation-errors.isEmpty');
    if (Number.isNaN(Number(bound))) return t('validation-errors.not-number');
    const limit = Number(bound) < -LIMIT ? -LIMIT : LIMIT - 1;
    if (!isStored('min_value', bound) && (Number(bound) < -LIMIT || Number(bound) >= LIMIT)) {
      return t('validation-errors.min-length', { $minLength: limit });
    }
    return Number(bound) >= Number(max) ? t('validation-errors.min-value') : true;
  });
  const [max, setMax, maxError] = useSetting('max_value', DEFAULT_MAX, (bound): string | boolean => {
    if (isEmpty(bound)) return t('validation-errors.isEmpty');
    if (Number.isNaN(Number(bound))) return t('validation-errors.not-number');
    const limit = Number(bound) > LIMIT ? LIMIT : 1 - LIMIT;
    if (!isStored('max_value', bound) && (Number(bound) > LIMIT || Number(bound) <= -LIMIT)) {
      return t('validation-errors.max-length', { $maxLength: limit });
    }
    return Number(bound) <= Number(min) ? t('validation-errors.max-value') : true;
  });
  // The error of each bound depends on the other one.
  useEffect(() => void trigger(['min_value', 'max_value']), [min, max, trigger]);

  return (
    <>
      <BoundInput name="min-value" bound={min} onChange={setMin} error={minError} />
      <BoundInput name="max-value" bound={max} onChange={setMax} error={maxError} />
    </>
  );
});

const wholeNumbers = { decimals: 0, allowsNegative: true };

type BoundInputProps = {
  name: 'min-value' | 'max-value';
  bound: Bound;
  onChange: (bound: number) => void;
  error: string | undefined;
};

function BoundInput({ name, bound, onChange, error }: BoundInputProps) {
  const { t } = useTranslation();
  const { text, take, release } = useNumberText(bound, wholeNumbers);
  const change = (typed: string) => {
    const number = take(typed);
    // The form keeps what is no number as a text, which is never saved.
    onChange((number === '' || number === NO_NUMBER ? number : Number(number)) as number);
  };
  return (
    <View style={{ marginBottom: 18 }}>
      <Label mb={0}>{t(`${TEXTS}.${name}`)}</Label>
      <TextInput
        testID={`${name}-text-input`}
        accessibilityLabel={t(`${TEXTS}.${name}`)}
        keyboardType={signedKeyboard}
        value={text}
        onChangeText={change}
        onBlur={release}
        isError={error !== undefined}
        errorText={error}
      />
    </View>
  );
}

/** The step by which the value moves. The list keeps what was marked when it is closed without "Done". */
const StepSetting = observer(function StepSetting() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [step, setStep] = useSetting('value_increment', 1);
  const [marked, setMarked] = useState(step ?? 1);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const save = () => {
    if (marked !== step) setStep(marked);
    close();
  };
  return (
    <View style={{ marginBottom: 32 }}>
      <Label mb={8}>{t(`${TEXTS}.value-increment`)}</Label>
      <Dropdown
        testID="choose-value-increment-dropdown"
        accessibilityLabel={`${t(`${TEXTS}.value-increment`)}, ${step}`}
        arrowColor={color}
        onPress={() => setIsOpen(true)}
      >
        <TextFormat>{step}</TextFormat>
      </Dropdown>
      <ChoiceSheet
        hasOwnList
        testID="choose-value-increment-modal"
        isVisible={isOpen}
        onClose={close}
        title={t(`${TEXTS}.choose-value-increment`)}
        header={{
          hasTopBar: true,
          leftComponent: 'none',
          rightComponent: 'done',
          rightComponentAction: save,
        }}
        isFullHeight={false}
        tabletHeight="fit"
      >
        <ScrollView role="radiogroup" style={{ height: 300 }}>
          {steps.map((number) => (
            <ChoiceRow
              key={number}
              title={String(number)}
              isSelected={number === marked}
              color={color}
              onPress={() => setMarked(number)}
            />
          ))}
        </ScrollView>
      </ChoiceSheet>
    </View>
  );
});
