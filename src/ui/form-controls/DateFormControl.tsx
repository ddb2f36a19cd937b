/*
 * Shows a profile date held as text in the surrounding form and, in edit mode, opens a sheet to
 * change it. The control reads the value through useController, while the sheet gets only the
 * field's name and reaches the same form by itself, so no date passes between them as a prop.
 * Whether the sheet is open is local state here.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { dateFormat, getDateFormat } from '@/fields/dates/getDateFormat';
import { getUserData, shortDateFormat } from '@/fields/dates/profileDates';
import { useStores } from '@/stores/useStores';
import { Touchable } from '../buttons/Touchable';
import { makeStyles } from '../theme/makeStyles';
import { DateFormModal } from './DateFormModal';
import type { FormControlProps } from './FormControlItem';
import { ClearValue, Container, LabelContainer, Text } from './formControlParts';

const useStyles = makeStyles(({ accents }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  editRow: { marginTop: 24 },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  label: { flex: 1, color: accents.link },
}));

/** A date in a member's profile; the short form is a day without a year. */
export const DateFormControl = observer(function DateFormControl({ item }: FormControlProps) {
  const { name, label, defaultValue = '', isEditInformation, params = {} } = item;
  const styles = useStyles();
  const locale = useStores().userPreferencesStore.selectedLocale;
  // No control is passed in, so the form comes from context, and this must be rendered inside a
  // form provider.
  const { field } = useController({ name, defaultValue });
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const value: string = field.value ?? '';
  // An empty date takes no space in display mode. The return stands after the hooks, because React
  // needs them to run in the same order on each render.
  if (!isEditInformation && !value) return null;

  // A short date is parsed and formatted without its year, and a full one follows the selected
  // locale's date format.
  const shownDay = params.shortDate
    ? dateFormat(getUserData(value, true), shortDateFormat)
    : getDateFormat(value, locale.date_format, locale, false, true);
  // Text that is not a valid date is shown as typed.
  const text = value && <Text>{shownDay || value}</Text>;

  if (!isEditInformation) {
    return (
      <Container>
        <LabelContainer fieldName={label} smallSize={params.isSmallLabel} />
        <View style={styles.row}>{text}</View>
      </Container>
    );
  }
  // Clearing writes an empty string for a short date but null for a full one; both read as empty
  // above.
  return (
    <Container>
      <View style={[styles.row, styles.editRow]}>
        <Touchable
          testID="date-form-view"
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => setIsSheetOpen(true)}
          style={styles.press}
        >
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          {text}
        </Touchable>
        {value ? (
          <ClearValue fieldName={label} onPress={() => field.onChange(params.shortDate ? '' : null)} />
        ) : null}
      </View>
      <DateFormModal
        name={name}
        label={label}
        params={params}
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      />
    </Container>
  );
});
