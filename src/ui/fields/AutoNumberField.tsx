/*
 * Shows the formatted number in a pill, or a grey bar when there is no text to show. The value
 * passes through `getAutonumberText` with the field's parameters, and the theme supplies the
 * colours.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { getAutonumberText } from '@/fields/autoNumber';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';

type Props = {
  params: FieldParamsModel;
  fieldValue: unknown;
};

/** The record's automatic number. */
export const AutoNumberField = observer(function AutoNumberField({ params, fieldValue }: Props) {
  const { isLightTheme, theme } = useAdaptiveSolutionColor();
  const { container, icon } = theme.colors;

  // Any falsy value counts as missing, so 0 and an empty string skip the formatter and lead to the
  // grey bar.
  const text = fieldValue ? getAutonumberText(params, fieldValue) : '';
  if (!text) {
    return (
      <View style={styles.placeholder}>
        <Svg width={32} height={8} viewBox="0 0 32 8" aria-hidden>
          <Rect width={32} height={8} rx={4} fill={icon.lightGrey} />
        </Svg>
      </View>
    );
  }
  const backgroundColor = isLightTheme ? container.pillBackground : container.fieldTag;
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <SmallFont numberOfLines={1}>{text}</SmallFont>
    </View>
  );
});

/**
 * `flex-start` makes the pill as wide as its text, and `maxWidth` stops it at the container's
 * edge, where the single line is cut.
 */
const styles = StyleSheet.create({
  placeholder: { width: '100%' },
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: 5,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
});
