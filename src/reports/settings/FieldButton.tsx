/*
 * Draws a row that looks like a select box: the icon and label of the chosen field, or a
 * placeholder, followed by an arrow. It neither stores the selection nor opens a list itself; the
 * caller does both, through `field` and `onPress`.
 */
import { observer } from 'mobx-react-lite';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { getFieldType } from '@/ui/fields/FieldItem';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  /**
   * Undefined means that nothing is selected: the icon is left out and the placeholder appears in
   * gray.
   */
  field: FieldModel | undefined;
  /** Shown when no field is selected. */
  placeholder: string;
  testID?: string;
  onPress: () => void;
};

/**
 * The label takes all the free width, which keeps the arrow at the right edge. `placeholder`
 * overrides its color and therefore has to come after `label` in the style array.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    gap: 14,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
  label: { flex: 1, color: colors.texts.regular },
  placeholder: { color: colors.texts.mediumGray },
}));

/** Shows the field that a setting uses; a press opens the list to choose another one. */
export const FieldButton = observer(function FieldButton({ field, placeholder, testID, onPress }: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // A long label is cut to one line, so the row does not grow with it. A field with an empty label
  // shows no text, since `??` falls back only for null and undefined.
  return (
    <Touchable testID={testID} onPress={onPress} style={styles.row}>
      {field ? <FieldIcon fieldType={getFieldType(field)} width={20} height={20} /> : null}
      <MediumFont numberOfLines={1} style={[styles.label, !field && styles.placeholder]}>
        {field?.label ?? placeholder}
      </MediumFont>
      <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
    </Touchable>
  );
});
