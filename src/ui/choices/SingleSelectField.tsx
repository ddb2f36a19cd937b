/*
 * Looks up the choice behind a stored field value and draws it with the component that fits the
 * field's display format. The value goes through `getChoice`; when no choice comes back, nothing
 * is rendered, not even the margin.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getChoice } from '@/fields/choices';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { ALL_CHOICES } from '@/model/fields/subItems';
import { SmallFont } from '../theme/typography';
import { ColoredPill, IconWithText, PillWithColorDot, type SelectLookProps, TextOnly } from './selectLooks';
import { DisplayFormatSize, SelectDisplayFormat } from './selectVocabulary';

type Props = {
  fieldValue?: string | null;
  params: Pick<FieldParamsModel, 'choices' | 'display_format'>;
  size?: DisplayFormatSize;
  style?: StyleProp<ViewStyle>;
  hasMargin?: boolean;
};

/**
 * `undefined` is part of the value type so that the compiler insists on a fallback wherever a
 * format is looked up.
 */
const looks: Record<string, ComponentType<SelectLookProps> | undefined> = {
  [SelectDisplayFormat.textOnly]: TextOnly,
  [SelectDisplayFormat.textIcon]: IconWithText,
  [SelectDisplayFormat.coloredPill]: ColoredPill,
  [SelectDisplayFormat.pillWithColoredDot]: PillWithColorDot,
};

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  margin: { marginRight: 4 },
  /** Lets a select value shrink to the width available in its row. */
  singleSelectItem: { flexShrink: 1 },
});

/** One chosen value of a select field, in the field's display format. */
export function SingleSelectField({
  fieldValue,
  params,
  size = DisplayFormatSize.small,
  style,
  hasMargin = true,
}: Props) {
  const choice = getChoice({ params }, fieldValue);
  if (!choice) return null;
  // This value is handled before the format is looked at, so its label is plain small text without
  // the row, the margin or `style`.
  if (choice.value === ALL_CHOICES) return <SmallFont>{choice.label}</SmallFont>;
  // A missing format and one without an entry both end up as `TextOnly`.
  const Look = looks[params.display_format ?? ''] ?? TextOnly;
  return (
    <View style={[styles.row, hasMargin && styles.margin, style]}>
      <Look choice={choice} size={size} />
    </View>
  );
}
