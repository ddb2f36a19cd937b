import { StyleSheet, View } from 'react-native';
import { numberText } from '@/fields/numberComparisons';
import { Colors } from '@/model/colors/Colors';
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
  const text = numberText(fieldValue);
  const number = text ? Math.trunc(Number(text)) : (params?.min_value ?? 0);
  if (displayAsNumber) {
    return (
      <CellFrame {...views} isEmpty={!text}>
        <NumberSliderValue>{number}</NumberSliderValue>
      </CellFrame>
    );
  }

  const color = params?.color || Colors.bGreen;
  const slider = (
    <CellFrame {...views} isEmpty={!Number(text) && !isShowWhenZeroPercent}>
      <NumberSliderWrapper>
        <Slider
          testID="number-slider"
          disabled
          isShowThumb={false}
          value={number}
          minValue={params?.min_value ?? undefined}
          maxValue={params?.max_value ?? undefined}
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
