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
  const [editedRow, setEditedRow] = useState<number>();
  const [removals, setRemovals] = useState(0);
  const [addedRow, setAddedRow] = useState<number>();

  const entries = asList(form.getValue(field.slug)).map((entry) => ({
    ...(entry as object),
    address: textMember(entry, 'address'),
    country_code: textMember(entry, 'country_code'),
  }));
  // An added row is stored only once something is typed.
  const isAdding = addedRow === entries.length && entries.length > 0;
  const rows: IPAddress[] = entries.length > 0 && !isAdding ? entries : [...entries, emptyAddress];
  const write = (changed: IPAddress[]) => form.setValue(field.slug, changed);

  const removeRow = (row: number) => {
    if (isAdding && row === addedRow) setAddedRow(undefined);
    else write(entries.filter((_, index) => index !== row));
    // Remount the rows: the next row moves up into this one's place, and must not inherit the text being
    // typed.
    if (rows.length > 1) {
      setRemovals(removals + 1);
      setEditedRow(undefined);
    }
  };
  const changeRow = (row: number, address: string) => {
    if (!address) {
      removeRow(row);
      return;
    }
    // Others see the flag of the stored country, which belongs to the stored address only.
    const stored = asList(form.storedRecord[field.slug]) as IPAddress[];
    const known = stored.find((entry) => textMember(entry, 'address') === address);
    const changed = known ?? { ...rows[row], address, country_code: '' };
    write(rows.map((entry, index) => (index === row ? changed : entry)));
  };
  const leaveRow = (address: string) => {
    setAddedRow(undefined);
    if (!isValidIPAddress(address)) return;
    setEditedRow(undefined);
    // When the lookup fails, the entry's stored country is shown.
    loadCountryFlag(address).catch(() => undefined);
  };
  const canAdd =
    editable &&
    allowsSeveral(field) &&
    !isAdding &&
    entries.length > 0 &&
    entries.every(({ address }) => address) &&
    !form.getError(field.slug);

  return (
    <FieldWrapper field={field} isSubItem={isSubItem}>
      <View testID="record-ip-address">
        <GrowingList>
          {rows.map(({ address, country_code: countryCode }, index) => (
            <TextInput
              key={`${removals}-${index}`}
              testID="address-text-input"
              accessibilityLabel={field.label}
              value={address}
              onChangeText={(text) => changeRow(index, withoutMarks(text))}
              setIsFocused={(isFocused) => isFocused && setEditedRow(index)}
              onBlur={() => leaveRow(address)}
              autoFocus={index === addedRow}
              editable={editable}
              disableOnlyTextPress={!editable}
              placeholder={t('record.placeholders.none')}
              keyboardType="numbers-and-punctuation"
              autoCapitalize="none"
              autoCorrect={false}
              noFooter
              leftComponent={
                format === IPAddressDisplayFormat.ip_with_flag && editedRow !== index ? (
                  <CountryFlag address={address} countryCode={countryCode} />
                ) : null
              }
              isRightComponentVisible="notEditing"
              rightComponent={address ? <LinkTo url={toUrl(address)} disabled={!editable} /> : null}
              hasClearButton={rows.length > 1}
              onClearButtonPress={() => removeRow(index)}
            />
          ))}
        </GrowingList>
        {canAdd ? (
          <AddItemButton
            title={t('solutions.fields.add-ipaddress')}
            onPress={() => setAddedRow(entries.length)}
          />
        ) : null}
      </View>
    </FieldWrapper>
  );
});
