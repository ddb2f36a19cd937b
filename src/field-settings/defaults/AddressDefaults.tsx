/*
 * Lets a user type the default of an email, link or IP address field, with one component for each.
 * All three take the same path: useDefaultValue gives the stored default, its first entry is
 * shown, and a change passes through withoutMarks and is stored as a new list of at most one
 * entry. Their checks give true or a translated message, which the input shows as its error. The
 * link and IP editors also read the current display format to decide whether an icon goes before
 * the text.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { CountryFlag } from '@/cells/parts/CountryFlag';
import { Favicon } from '@/cells/parts/Favicon';
import { IPAddressDisplayFormat } from '@/cells/parts/ipAddresses';
import { LinkTextInput } from '@/cells/parts/linkParts';
import { loadCountryFlag } from '@/cells/parts/loadCountryFlag';
import { asList, plainText, textMember } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { TextInput } from '@/ui/inputs/TextInput';
import { withoutMarks } from '@/utils/typedTexts';
import { isValidEmail, isValidIPAddress, isValidWebAddress } from '@/utils/validators';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

// The stored default is a list, of which the editors show and replace the first address. What a new field starts with may
// be a text.

const noAddresses: readonly unknown[] = [];
/**
 * Spread into the inputs so that the keyboard does not capitalise, correct or complete an address,
 * which would turn it into a different one.
 */
const typing = { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'off' } as const;

export function EmailFieldDefaults() {
  const { t } = useTranslation();
  // A failed test yields the message in place of false. The test reads the first entry just as the
  // input does, so error and text concern the same address.
  const [emails, setEmails, error] = useDefaultValue(
    noAddresses,
    (list) => isValidEmail(plainText(asList(list)[0]), true) || t('field-types.email.errors.invalidEmail'),
  );
  const label = t('field-types.email.defaults.label');
  return (
    <DefaultEditor label={label}>
      <TextInput
        {...typing}
        accessibilityLabel={label}
        keyboardType="email-address"
        placeholder={t('field-types.email.defaults.placeholder')}
        value={plainText(asList(emails)[0])}
        onChangeText={(text) => setEmails([withoutMarks(text)])}
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
}

export const LinkFieldDefaults = observer(function LinkFieldDefaults() {
  const { t } = useTranslation();
  const { display_format: format } = useCurrentSettings();
  const [links, setLinks, error] = useDefaultValue(
    noAddresses,
    (list) =>
      isValidWebAddress(plainText(asList(list)[0]), true) || t('field-types.link.errors.invalidWebAddress'),
  );
  // Taken once for both the input and the favicon, so the icon follows the text as it changes.
  const url = plainText(asList(links)[0]);
  const label = t('field-types.link.defaults.label');
  return (
    <DefaultEditor label={label}>
      <LinkTextInput
        {...typing}
        accessibilityLabel={label}
        keyboardType="url"
        placeholder={t('field-types.link.defaults.placeholder')}
        value={url}
        onChangeText={(text) => setLinks([withoutMarks(text)])}
        leftComponent={
          format === LinkDisplayFormat.linkWithFavicon ? (
            <View style={{ marginRight: 8 }}>
              <Favicon url={url} />
            </View>
          ) : null
        }
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
});

export const IPAddressFieldDefaults = observer(function IPAddressFieldDefaults() {
  const { t } = useTranslation();
  const { display_format: format } = useCurrentSettings();
  // The flag starts hidden even for a stored address, and appears after the input loses focus with
  // a valid one.
  const [isFlagShown, setIsFlagShown] = useState(false);
  const [addresses, setAddresses, error] = useDefaultValue(
    noAddresses,
    (list) =>
      isValidIPAddress(textMember(asList(list)[0], 'address'), true) ||
      t('field-types.ipaddress.errors.invalidIP'),
  );
  const address = textMember(asList(addresses)[0], 'address');
  const leave = async () => {
    // An empty address is turned away by its own test, and an invalid one does not reach the
    // lookup.
    if (!address || !isValidIPAddress(address)) return;
    // Without its country, the address has no flag.
    await loadCountryFlag(address).catch(() => undefined);
    setIsFlagShown(true);
  };
  const label = t('field-types.ipaddress.defaults.label');
  return (
    <DefaultEditor label={label}>
      <TextInput
        {...typing}
        testID="ipaddress-default-input"
        accessibilityLabel={label}
        keyboardType="numbers-and-punctuation"
        placeholder={t('field-types.ipaddress.defaults.placeholder')}
        value={address}
        onChangeText={(text) => {
          const typed = withoutMarks(text);
          // A flag belongs to the address it was loaded for, so an edit hides it until the next
          // blur.
          setIsFlagShown(false);
          setAddresses(typed ? [{ address: typed, country_code: '' }] : []);
        }}
        onBlur={() => void leave()}
        leftComponent={
          isFlagShown && format === IPAddressDisplayFormat.ip_with_flag ? (
            <CountryFlag address={address} />
          ) : null
        }
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
});
