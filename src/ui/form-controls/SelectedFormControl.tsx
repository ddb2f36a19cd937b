/*
 * Shows the chosen option's name in a pressable box and opens a sheet to choose another. The sheet
 * writes the choice straight to the form through field.onChange, and the box shows it on the next
 * render. The only local state is whether the sheet is open; the options and the sheet's title
 * come from the item's params.
 */
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { useModalState } from '../hooks/useModalState';
import { ArrowDownSmallIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import type { FormControlProps } from './FormControlItem';
import { ClearValue, Container, LabelContainer, Text } from './formControlParts';
import { SelectedFormControlModal } from './SelectedFormControlModal';

/** A select field with a sheet of options; the value is the option's name. */
export function SelectedFormControl({ item }: FormControlProps) {
  const { name, label, placeholder, defaultValue = '', isEditInformation, params = {} } = item;
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const [isVisible, setIsVisible] = useModalState(false);
  const { field } = useController({ name, defaultValue });
  // A null in the form is treated like an empty string, so both show the placeholder in edit mode.
  const value: string = field.value ?? '';
  // The look depends on the field's name: department gets a filled box with rounded corners, and
  // other fields get a line beneath the row.
  const isFilled = name === 'department';
  // In display mode an empty field is left out together with its label. This follows the hooks,
  // which must run on each render.
  if (!isEditInformation && !value) return null;

  // Screen readers hear the label and the value, such as "State, Texas", and just "State" while
  // nothing is chosen, because empty parts are filtered out. The clear button writes an empty
  // string, so it is left out for a required field, whose value can then only be replaced by
  // another option.
  return (
    <Container>
      <LabelContainer fieldName={label} editField={isEditInformation} smallSize={params.isSmallLabel} />
      {isEditInformation ? (
        <>
          <View style={[styles.row, isFilled ? styles.filledRow : styles.underlined]}>
            <Touchable
              testID="selected-view"
              accessibilityLabel={[label, value].filter(Boolean).join(', ')}
              onPress={() => setIsVisible(true)}
              style={[styles.box, isFilled && styles.filled]}
            >
              {value ? (
                <Text numberOfLines={1} style={styles.value}>
                  {value}
                </Text>
              ) : (
                <MediumFont numberOfLines={1} style={[styles.value, styles.placeholder]}>
                  {placeholder}
                </MediumFont>
              )}
              <ArrowDownSmallIcon fill={colors.main.primary} />
            </Touchable>
            {value && !params.required ? (
              <ClearValue fieldName={label} onPress={() => field.onChange('')} />
            ) : null}
          </View>
          <SelectedFormControlModal
            isVisible={isVisible}
            onClose={() => setIsVisible(false)}
            selectedValue={value}
            onSelectedValue={field.onChange}
            title={params.selectedModalTitle}
            dataList={params.selectedList}
          />
        </>
      ) : (
        <Text>{value}</Text>
      )}
    </Container>
  );
}

/**
 * Defined after the component that uses it, which works because the component calls useStyles only
 * when it renders, after the module has been evaluated. The box takes the free width of the row,
 * so the clear button keeps its place at the end however long the value is.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  filledRow: { marginTop: 6 },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  filled: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: colors.container.fieldBackground,
  },
  underlined: { borderBottomWidth: 1, borderBottomColor: colors.border.primary },
  value: { flex: 1 },
  placeholder: { color: withAlpha(colors.texts.labelGray, 0.6) },
}));
