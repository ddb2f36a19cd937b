import { StyleSheet, View } from 'react-native';
import { formatResult } from '@/fields/decimals';
import { numberText } from '@/fields/numberComparisons';
import { getSetting } from '@/model/fields/missingSettings';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { ErrorText } from './parts/ErrorText';
import { getProgressVariantByIndex } from './parts/progressSizes';
import { Slider } from './parts/Slider';
import { NumberSliderPrefix, NumberSliderValue, NumberSliderWrapper } from './parts/sliderTexts';

type Props = FieldCellProps & { isShowWhenZeroPercent?: boolean };

const styles = StyleSheet.create({ slider: { flex: 1, minWidth: 72 } });

export function NumberSliderField({
  fieldValue,
  params,
  displayAsNumber = false,
  isShowWhenZeroPercent = false,
  isError = false,
  errorText,
  ...views
}: Props) {
  if (displayAsNumber) {
    const result = formatResult(fieldValue);
    return (
      <CellFrame {...views} isEmpty={!result}>
        <NumberSliderValue>{result}</NumberSliderValue>
      </CellFrame>
    );
  }

  const text = numberText(fieldValue);
  const min = getSetting('numbersliderfield', params, 'min_value');
  const number = text ? Math.trunc(Number(text)) : min;
  const color = getSetting('numbersliderfield', params, 'color');
  const slider = (
    <CellFrame {...views} isEmpty={!Number(text) && !isShowWhenZeroPercent}>
      <NumberSliderWrapper>
        <Slider
          testID="number-slider"
          disabled
          isShowThumb={false}
          value={number}
          minValue={min}
          maxValue={getSetting('numbersliderfield', params, 'max_value')}
          variant={getProgressVariantByIndex(params?.display_format)}
          color={color}
          borderRadius={8}
          style={styles.slider}
        />
        <NumberSliderPrefix isMarginLeft>{number}</NumberSliderPrefix>
      </NumberSliderWrapper>
    </CellFrame>
  );
  if (!isError) return slider;
  return (
    <View>
      {slider}
      <ErrorText>{errorText}</ErrorText>
    </View>
  );
}
