import { View } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { MenuIcon } from '@/ui/icons/icons';
import { DragHandle } from '@/ui/lists/DragHandle';
import { MovableItem } from '@/ui/lists/MovableItem';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

type Props = {
  field: FieldModel;
  color: string;
  /** Undefined for types whose settings cannot be changed here. */
  onPress?: () => void;
  onMove: (step: -1 | 1) => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginHorizontal: 16,
    marginBottom: 8,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 16, gap: 12 },
  label: { flex: 1 },
  handle: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 12, marginLeft: 12 },
  line: {
    position: 'absolute',
    left: 0,
    width: 1,
    height: 24,
    backgroundColor: colors.dividers.headerDivider,
  },
}));

/** A field in the form's layout: a press opens its settings, the handle drags it. */
export function FieldDraggableItem({ field, color, onPress, onMove }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <MovableItem testID={`field-item${field.label}`} onMove={onMove} style={styles.row}>
      <Touchable onPress={onPress} style={styles.field}>
        <FieldIcon fieldType={field.field_type} width={20} height={20} primaryColor={color} />
        <MediumFont numberOfLines={1} style={styles.label}>
          {field.label}
        </MediumFont>
        <ArrowRight fill={onPress ? color : colors.dividers.headerDivider} />
      </Touchable>
      <DragHandle name={field.label} style={styles.handle}>
        <View style={styles.line} />
        <MenuIcon size={20} fill={colors.icon.lightGrey} />
      </DragHandle>
    </MovableItem>
  );
}
