/*
 * Draws the entries of a colour field as swatches with names, both in cells and in the larger form
 * of the settings. The stored value is first turned into plain entries; each then becomes a chip
 * that can be pressed and, on request, removed. The component keeps no state: presses and removals
 * are reported to the caller with the entry's index, and the new value has to come back through
 * `fieldValue`.
 */
import { View, type ViewStyle } from 'react-native';
import { getColorText } from '@/fields/colorFormats';
import { textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { GrowingList } from '@/ui/lists/GrowingList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

export interface ColorEntry {
  /**
   * May be empty; the chip then shows the colour itself as text.
   */
  name: string;
  /** The colour as it is stored. */
  value: string;
}

type Props = FieldCellProps & {
  /** The style of cells; without it, the larger one of the settings. */
  hasBorderRadius?: boolean;
  /**
   * Also lets the chips wrap onto further lines, so that each remove button stays within reach.
   */
  shouldShowClearButton?: boolean;
  /** Entries may have the same colour, so the index identifies them. */
  onPress?: (entry: ColorEntry, index: number) => void;
  /**
   * Gets the stored colour, not the name shown, and the index that tells equal colours apart.
   */
  onClear?: (color: string, index: number) => void;
  itemsDirection?: ViewStyle['flexDirection'];
};

/**
 * The variants for cells override the base sizes, so they must follow them in the style arrays: a
 * swatch of 32 shrinks to 22 and its radius from 7 to 3. `lastEntry` comes after `entryInCell` for
 * the same reason, as its right margin of 0 has to replace the 16.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  frame: { alignItems: 'center', minHeight: 30, overflow: 'hidden' },
  column: { alignItems: 'flex-start' },
  rounded: { borderRadius: 4 },
  wrapping: { flexWrap: 'wrap', rowGap: 8 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 0,
    maxWidth: '100%',
    paddingRight: 8,
    borderRadius: 8,
    marginRight: 8,
    backgroundColor: isLightTheme ? colors.border.mercury : ColorsMaterialPalette.grey[525],
  },
  press: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  // Shortens its name where the column ends.
  lastEntry: { flexShrink: 1, marginRight: 0 },
  entryInCell: { borderRadius: 4, marginRight: 16 },
  swatch: { flexShrink: 0, width: 32, height: 32, borderRadius: 7 },
  swatchInCell: { width: 22, height: 22, borderRadius: 3 },
  name: { flexShrink: 1, maxWidth: 180, marginLeft: 8 },
  clear: { width: 16, height: 16, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
}));

/** The colours of a colour field. */
export function ColorPicker({
  fieldValue,
  params,
  hasBorderRadius = true,
  shouldShowClearButton = false,
  onPress,
  onClear,
  itemsDirection = 'row',
  ...views
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Anything but an array counts as no colours, so a missing value gives an empty frame rather
  // than an error. The order is kept, which makes an entry's index here the same as in the stored
  // value.
  const entries: ColorEntry[] = (Array.isArray(fieldValue) ? fieldValue : []).map((entry: unknown) => ({
    name: textMember(entry, 'name'),
    value: textMember(entry, 'value'),
  }));
  // `startsWith` also covers "column-reverse", so both vertical directions align the chips to the
  // start. Each key joins colour and index, because two entries of the same colour would otherwise
  // share one.
  return (
    <CellFrame {...views} isEmpty={entries.length === 0}>
      <View
        style={[
          styles.frame,
          { flexDirection: itemsDirection },
          itemsDirection.startsWith('column') && styles.column,
          hasBorderRadius && styles.rounded,
          shouldShowClearButton && styles.wrapping,
        ]}
      >
        <GrowingList>
          {entries.map((entry, index) => {
            // An unnamed colour is written in the field's display format. The same text goes into
            // the label of the remove button, so a screen reader can tell which colour it removes.
            const name = entry.name || getColorText(entry.value, params?.display_format);
            return (
              <View
                key={`${entry.value}${index}`}
                style={[
                  styles.entry,
                  hasBorderRadius && styles.entryInCell,
                  index === entries.length - 1 && styles.lastEntry,
                ]}
              >
                <Touchable
                  testID="color-picker-item"
                  onPress={onPress && (() => onPress(entry, index))}
                  style={styles.press}
                >
                  <View
                    style={[
                      styles.swatch,
                      hasBorderRadius && styles.swatchInCell,
                      { backgroundColor: entry.value },
                    ]}
                  />
                  <SmallFont numberOfLines={1} style={styles.name}>
                    {name}
                  </SmallFont>
                </Touchable>
                {shouldShowClearButton ? (
                  <Touchable
                    testID="color-picker-remove-button"
                    accessibilityLabel={t('accessibility.remove-item', { name })}
                    hitSlop={14}
                    onPress={() => onClear?.(entry.value, index)}
                    style={styles.clear}
                  >
                    <CloseIcon size={10} />
                  </Touchable>
                ) : null}
              </View>
            );
          })}
        </GrowingList>
      </View>
    </CellFrame>
  );
}
