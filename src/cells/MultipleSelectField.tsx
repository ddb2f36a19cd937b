import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getChoice } from '@/fields/choices';
import { flatList } from '@/fields/readValue';
import {
  ColoredPill,
  IconWithText,
  PillWithColorDot,
  type SelectLookProps,
  TextOnlyMultiple,
} from '@/ui/choices/selectLooks';
import { DisplayFormatSize, SelectDisplayFormat } from '@/ui/choices/selectVocabulary';
import { GrowingList } from '@/ui/lists/GrowingList';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

type Props = FieldCellProps & {
  size?: DisplayFormatSize;
  /** The style of the row around the choices. */
  style?: StyleProp<ViewStyle>;
  hasBottomSpace?: boolean;
  hasBackgroundHighlight?: boolean;
};

type Look = ComponentType<SelectLookProps & { isLast?: boolean; hasBackgroundHighlight?: boolean }>;

const looks: Record<string, Look | undefined> = {
  [SelectDisplayFormat.textOnly]: TextOnlyMultiple,
  [SelectDisplayFormat.coloredPill]: ColoredPill,
  [SelectDisplayFormat.pillWithColoredDot]: PillWithColorDot,
  [SelectDisplayFormat.textIcon]: IconWithText,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', overflow: 'hidden' },
  roundEnds: { borderRadius: 16 },
  choice: { flexShrink: 0, maxWidth: '100%', paddingRight: 4 },
  // Labels shrink when the cell is too narrow.
  laterChoice: { flexShrink: 1 },
  bottomSpace: { paddingBottom: 4 },
});

/** The selected choices, in the order of the field's settings. */
export function MultipleSelectField({
  fieldValue,
  params,
  size = DisplayFormatSize.small,
  style,
  hasBottomSpace = false,
  hasBackgroundHighlight = false,
  ...views
}: Props) {
  const known = new Set(flatList(fieldValue).map((value) => getChoice({ params }, value)));
  const chosen = (params?.choices ?? []).filter((choice) => known.has(choice));
  const Look = looks[params?.display_format ?? ''] ?? TextOnlyMultiple;
  return (
    <CellFrame {...views} isEmpty={chosen.length === 0}>
      <View style={[styles.row, !hasBackgroundHighlight && styles.roundEnds, style]}>
        <GrowingList>
          {chosen.map((choice, index) => (
            <View
              key={choice.value}
              style={[styles.choice, index > 0 && styles.laterChoice, hasBottomSpace && styles.bottomSpace]}
            >
              <Look
                choice={choice}
                size={size}
                isLast={index === chosen.length - 1}
                hasBackgroundHighlight={hasBackgroundHighlight}
              />
            </View>
          ))}
        </GrowingList>
      </View>
    </CellFrame>
  );
}
