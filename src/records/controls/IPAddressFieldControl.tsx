/*
 * Edits a list of IP addresses in place, one input per row, and writes each keystroke to the form.
 * The form holds only entries with an address, so a row that is still empty lives in local state
 * and is merged into the rendered rows. Leaving a row drops that state and, for a valid address,
 * starts the lookup of its flag. The row being edited shows no flag.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { CountryFlag } from '@/cells/parts/CountryFlag';
import { IPAddressDisplayFormat } from '@/cells/parts/ipAddresses';
import { loadCountryFlag } from '@/cells/parts/loadCountryFlag';
import { asList, textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { useRowKeys } from '@/ui/hooks/useRowKeys';
import { TextInput } from '@/ui/inputs/TextInput';
import { GrowingList } from '@/ui/lists/GrowingList';
import { withoutMarks } from '@/utils/typedTexts';
import { isValidIPAddress } from '@/utils/validators';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { LinkTo } from './parts/addressButtons';
import { FieldWrapper } from './parts/FieldWrapper';

interface IPAddress {
  address: string;
  country_code: string;
}

const emptyAddress: IPAddress = { address: '', country_code: '' };

/** In a URL, IPv6 addresses need brackets, to separate them from a port. */
const toUrl = (address: string) => (address.includes(':') ? `[${address}]` : address);

/** IP addresses, edited inline. */
export const IPAddressFieldControl = observer(function IPAddressFieldControl({
  field,
  editable = true,
  isSubItem,
}: FieldControlProps) {
  const { t } = useTranslation();
  const form = useRecordForm();
  const { display_format: format } = field.params;
  // The key of the row being edited. Its flag stays hidden until the row is left with a valid
  // address.
  const [editedKey, setEditedKey] = useState<number>();
  /** Where a row waits for its address. It is stored only once something is typed. */
  const [emptyRow, setEmptyRow] = useState<number>();

  // The spread keeps further members of an entry, so that writing the list back does not lose
  // them.
  const entries = asList(form.getValue(field.slug))
    .map((entry) => ({
      ...(entry as object),
      address: textMember(entry, 'address'),
      country_code: textMember(entry, 'country_code'),
    }))
    .filter(({ address }) => address);
  const isAdding = emptyRow !== undefined && entries.length > 0 && allowsSeveral(field);
  // With entries [A, B] and emptyRow 1, the rows are [A, empty, B]. Without entries there is one
  // empty row to type in, even if nobody asked for it.
  const rows: IPAddress[] =
    isAdding || entries.length === 0 ? entries.toSpliced(emptyRow ?? 0, 0, emptyAddress) : entries;
  const keys = useRowKeys(rows.map(({ address }) => address));
  // Drops rows without an address, so the empty row never reaches the form.
  const write = (changed: IPAddress[]) =>
    form.setValue(
      field.slug,
      changed.filter(({ address }) => address),
    );

  const changeRow = (row: number, address: string) => {
    // Clearing the text removes the entry from the form, but the row must stay under the cursor:
    // its place is remembered, and the next render puts an empty row there.
    setEmptyRow(address ? undefined : row);
    // Others see the flag of the stored country, which belongs to the stored address only.
    const stored = asList(form.storedRecord[field.slug]) as IPAddress[];
    // Typing a stored address again brings back its whole stored entry, including the country.
    const known = stored.find((entry) => textMember(entry, 'address') === address);
    // Any other address loses the country, because the old one belonged to the previous text.
    const changed = known ?? { ...rows[row], address, country_code: '' };
    // Uses the rendered rows, not the entries: the index counts the empty row too.
    write(rows.with(row, changed));
  };
  const leaveRow = (address: string) => {
    // An added row left empty disappears here, unless it is the only one.
    setEmptyRow(undefined);
    // For an invalid address editedKey stays set, so no flag returns beside it.
    if (!isValidIPAddress(address)) return;
    setEditedKey(undefined);
    // When the lookup fails, the entry's stored country is shown.
    loadCountryFlag(address).catch(() => undefined);
  };
  // No second empty row can be added while one is open, and none while the field has an error.
  // Without entries the button is not needed, as an empty row is already there.
  const canAdd =
    editable && allowsSeveral(field) && !isAdding && entries.length > 0 && !form.getError(field.slug);

  // Clearing a row by button takes it out at once and is offered only with several rows; a single
  // address is removed by deleting its text. An IPv6 address such as ::1 is linked as [::1].
  return (
    <FieldWrapper field={field} isSubItem={isSubItem}>
      <View testID="record-ip-address">
        <GrowingList>
          {rows.map(({ address, country_code: countryCode }, index) => (
            <TextInput
              key={keys[index]}
              testID="address-text-input"
              accessibilityLabel={field.label}
              value={address}
              onChangeText={(text) => changeRow(index, withoutMarks(text))}
              setIsFocused={(isFocused) => {
                if (!isFocused) return;
                setEditedKey(keys[index]);
                // Remembers the place of the focused empty row. Should entries arrive meanwhile in
                // a field that allows several, the row stays open.
                if (!address) setEmptyRow(index);
              }}
              onBlur={() => leaveRow(address)}
              autoFocus={isAdding && !address}
              editable={editable}
              disableOnlyTextPress={!editable}
              placeholder={t('record.placeholders.none')}
              keyboardType="numbers-and-punctuation"
              autoCapitalize="none"
              autoCorrect={false}
              noFooter
              leftComponent={
                format === IPAddressDisplayFormat.ip_with_flag && editedKey !== keys[index] ? (
                  <CountryFlag address={address} countryCode={countryCode} />
                ) : null
              }
              isRightComponentVisible="notEditing"
              rightComponent={address ? <LinkTo url={toUrl(address)} disabled={!editable} /> : null}
              hasClearButton={rows.length > 1}
              onClearButtonPress={() => write(rows.toSpliced(index, 1))}
            />
          ))}
        </GrowingList>
        {canAdd ? (
          <AddItemButton
            title={t('solutions.fields.add-ipaddress')}
            onPress={() => setEmptyRow(entries.length)}
          />
        ) : null}
      </View>
    </FieldWrapper>
  );
});
