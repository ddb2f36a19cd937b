import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { addressOf, asList } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { keepFocus } from '@/ui/buttons/keepFocus';
import { Touchable } from '@/ui/buttons/Touchable';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { useDraft } from '@/ui/hooks/useDraft';
import { CloseIcon } from '@/ui/icons/icons';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { GrowingList } from '@/ui/lists/GrowingList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { withoutMarks } from '@/utils/typedTexts';
import { useRecordForm } from '../form/RecordFormContext';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

interface AddressesEditorProps {
  readEntries?: (value: unknown) => readonly unknown[];
  inputTestID: string;
  placeholder: string;
  addButtonTitle: string;
  isValid: (address: string) => boolean;
  invalidText: string;
  renderBefore?: (address: string) => ReactNode;
  /** The button that opens the address, shown while it is not being edited. */
  renderButton: (address: string) => ReactNode;
}

interface Row {
  key: number;
  value: string;
}

const getAddresses = (rows: readonly Row[]) => rows.map((row) => withoutMarks(row.value)).filter(Boolean);

const useStyles = makeStyles(() => ({
  rows: { gap: 12 },
  side: { marginRight: 8 },
  button: { marginLeft: 12 },
  error: { marginTop: 6 },
  add: { marginTop: 16 },
}));

/** Edits the value of an e-mail or link field: a single address, or a list that grows. */
export const AddressesEditor = observer(function AddressesEditor(props: AddressesEditorProps) {
  const { readEntries = asList, addButtonTitle, isValid, invalidText } = props;
  const modalStyles = useModalStyles();
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const form = useRecordForm();
  const { field, value, done, close } = useEditModal();
  const isMultiple = allowsSeveral(field);
  const [entries] = useState(() => readEntries(value));
  const stored = entries.map(addressOf);
  const [{ rows, nextKey }, setRows, opened] = useDraft(
    field.slug,
    () => {
      const first = stored.length > 0 ? stored : [''];
      return { rows: first.map((address, key): Row => ({ key, value: address })), nextKey: first.length };
    },
    (draft, first) => !isEqual(getAddresses(draft.rows), getAddresses(first.rows)),
  );
  const [errors, setErrors] = useState<ReadonlyMap<number, string>>(new Map());

  const changeRow = (key: number, text: string) =>
    setRows({ rows: rows.map((row) => (row.key === key ? { key, value: text } : row)), nextKey });
  const removeRow = (key: number) =>
    setRows((state) => ({ ...state, rows: state.rows.filter((row) => row.key !== key) }));

  const addRow = () =>
    setRows((state) => ({
      rows: [...state.rows.filter((row) => row.value), { key: state.nextKey, value: '' }],
      nextKey: state.nextKey + 1,
    }));

  const finish = () => {
    const addresses = getAddresses(rows);
    const isUnchanged = isEqual(addresses, getAddresses(opened.rows));
    const getError = (address: string) => {
      // On phones, a row that was added and left empty is still there.
      if (!address && addresses.length > 0) return undefined;
      // Whoever adds an address need not correct those that were stored before.
      if (address && !isValid(address) && !stored.includes(address)) return invalidText;
      // An address that was taken before must not keep the sheet open.
      return address && isUnchanged ? undefined : form.checkValue(field.slug, addresses);
    };
    const found = new Map<number, string>();
    for (const row of rows) {
      const message = getError(withoutMarks(row.value));
      if (message) found.set(row.key, message);
    }
    setErrors(found);
    if (found.size > 0) return;
    if (isUnchanged) close();
    // Old entries also have a name.
    else done(addresses.map((address) => entries[stored.indexOf(address)] ?? address));
  };

  return (
    <>
      <View {...keepFocus}>
        <EditSheetHeader title={field.label} onDone={finish} />
      </View>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={modalStyles.body}>
        <View style={styles.rows}>
          <GrowingList>
            {rows.map((row, index) => (
              <AddressRow
                key={row.key}
                {...props}
                value={row.value}
                error={errors.get(row.key)}
                // Focus a newly added row, or the only one.
                autoFocus={!isMultiple ? index === 0 : !row.value && index === rows.length - 1}
                onChangeText={(text) => changeRow(row.key, text)}
                onClear={() => (isMultiple ? removeRow(row.key) : changeRow(row.key, ''))}
                onBlur={() => isMultiple && !row.value && removeRow(row.key)}
                onSubmit={finish}
              />
            ))}
          </GrowingList>
        </View>
        {isMultiple ? (
          <View {...keepFocus} style={styles.add}>
            <AddItemButton title={addButtonTitle} color={adaptiveSolutionColor} onPress={addRow} />
          </View>
        ) : null}
      </KeyboardScrollView>
    </>
  );
});

type AddressRowProps = AddressesEditorProps & {
  value: string;
  error?: string;
  autoFocus: boolean;
  onChangeText: (text: string) => void;
  onClear: () => void;
  onBlur: () => void;
  onSubmit: () => void;
};

const AddressRow = observer(function AddressRow({
  value,
  error,
  autoFocus,
  onChangeText,
  onClear,
  onBlur,
  onSubmit,
  ...parts
}: AddressRowProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { theme } = useAdaptiveSolutionColor();
  const [isFocused, setIsFocused] = useState(false);
  const [shouldFocus] = useState(autoFocus);
  const input = useAutoFocus(shouldFocus);
  return (
    <View>
      <FocusFrame isFocused={isFocused}>
        {value && parts.renderBefore ? <View style={styles.side}>{parts.renderBefore(value)}</View> : null}
        <FramedInput
          ref={input}
          testID={parts.inputTestID}
          accessibilityLabel={parts.placeholder}
          value={value}
          onChangeText={onChangeText}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            onBlur();
          }}
          onSubmitEditing={onSubmit}
          placeholder={parts.placeholder}
          keyboardType="email-address"
          returnKeyType="done"
          autoCapitalize="none"
          autoCorrect={false}
        />
        {isFocused && value ? (
          <View {...keepFocus} style={styles.button}>
            <Touchable
              testID="clear-button"
              accessibilityLabel={t('accessibility.clear-text')}
              hitSlop={12}
              onPress={onClear}
            >
              <CloseIcon isRounded fill={theme.colors.lightGrey} />
            </Touchable>
          </View>
        ) : null}
        {!isFocused && value ? <View style={styles.button}>{parts.renderButton(value)}</View> : null}
      </FocusFrame>
      {error ? (
        <ErrorText testID="text-input-error" style={styles.error}>
          {error}
        </ErrorText>
      ) : null}
    </View>
  );
});
