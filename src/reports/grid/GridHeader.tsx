/*
 * Draws the header of one column, as wide as `getColumnWidth` says for its field. What it contains
 * depends on the field's configuration and the device: an icon alone, an icon with the label, or
 * the label alone. A press passes the field's slug to `onPress`, so one handler can serve all
 * columns.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { COLUMN_GAP, getColumnWidth } from './gridGeometry';

interface Props {
  /**
   * Memoized by reference: a changed field must arrive as a new object, or the header keeps its
   * old label.
   */
  field: FieldModel;
  /** Its place among the columns. */
  column: number;
  /**
   * The first column has no neighbour on its left, so it gets no divider.
   */
  isFirstColumn?: boolean;
  /** Undefined where the field has no menu. */
  onPress?: (slug: string) => void;
}

/**
 * The divider sits outside its own header, halfway into the gap before it: with a gap of 12 it
 * would start at -6. The button is at most as wide as the column and the label may shrink, so a
 * long label is cut off on its one line instead of running into the next column.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  header: { height: '100%', justifyContent: 'center' },
  divider: {
    position: 'absolute',
    left: -COLUMN_GAP / 2,
    top: '20%',
    width: 1,
    height: '60%',
    backgroundColor: withAlpha(isLightTheme ? colors.main.dark : colors.main.light, 0.12),
  },
  button: { flexDirection: 'row', alignItems: 'center', height: '100%', maxWidth: '100%' },
  icon: { marginRight: 6 },
  label: { flexShrink: 1, color: colors.texts.labelGray },
}));

/** The header of one column; a press opens the field's menu. */
export const GridHeader = memo(function GridHeader({ field, column, isFirstColumn = false, onPress }: Props) {
  const styles = useStyles();
  const { colors, isTablet } = useTheme().currentTheme;
  const { slug, label, field_type: fieldType, params } = field;
  const place = { 'aria-colindex': column };
  // The check is optional in a type's configuration; types without it show their label.
  const isIconOnly = Config(fieldType).shouldShowIconTitle?.(fieldType, params) ?? false;
  // Exactly one of three looks results: icon-only types show a 16 by 16 icon that carries the
  // label as its name, other types show icon and label on a tablet, and just the label elsewhere.
  // Without `onPress` the touchable gets undefined instead of a function that would fail when
  // called.
  return (
    <View role="columnheader" style={[styles.header, { width: getColumnWidth(field) }]} {...place}>
      {isFirstColumn ? null : <View style={styles.divider} />}
      <Touchable
        accessibilityLabel={label}
        hitSlop={6}
        onPress={onPress && (() => onPress(slug))}
        style={styles.button}
      >
        {isIconOnly ? (
          <View {...namedDrawing(label)}>
            <FieldIcon fieldType={fieldType} width={16} height={16} primaryColor={colors.icon.lightGrey} />
          </View>
        ) : null}
        {!isIconOnly && isTablet ? (
          <View style={styles.icon}>
            <FieldIcon fieldType={fieldType} primaryColor={colors.icon.lightGrey} />
          </View>
        ) : null}
        {isIconOnly ? null : (
          <SmallFont testID={`grid-field-name${label}`} numberOfLines={1} style={styles.label}>
            {label}
          </SmallFont>
        )}
      </Touchable>
    </View>
  );
});
