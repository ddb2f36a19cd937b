import { View } from 'react-native';
import { defaultCountryCode } from '@/model/fields/phones';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { CountryFlag } from './CountryFlag';

export const IPAddressDisplayFormat = { ip_only: 'ip_only', ip_with_flag: 'ip_with_flag' } as const;
export type IPAddressDisplayFormat = (typeof IPAddressDisplayFormat)[keyof typeof IPAddressDisplayFormat];

const samples = { ip_only: '111.111.111.111', ip_with_flag: '222.222.222.222' };

/** The display formats in the settings of IP address fields; `label` is a translation key. */
export const displayFormatOptions = [
  {
    type: IPAddressDisplayFormat.ip_only,
    label: 'field-types.ipaddress.settings.ip-only',
    value: samples.ip_only,
  },
  {
    type: IPAddressDisplayFormat.ip_with_flag,
    label: 'field-types.ipaddress.settings.ip-with-flag',
    value: samples.ip_with_flag,
    flag: defaultCountryCode,
  },
] as const;

/** The translation keys of their labels. */
export const allowedEntries = [
  'field-types.phone.settings.allowedEntriesSingle',
  'field-types.phone.settings.allowedEntriesMultiple',
] as const;

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  centered: { justifyContent: 'center' },
  text: { flexShrink: 1, color: colors.texts.inputText },
  underline: { textDecorationLine: 'underline' },
  margin: { marginRight: 4 },
}));

/** The formatted address, or an example when there is none. */
function displayIpAddress(displayFormat?: string | null, value?: string | null): string {
  return value || samples[displayFormat === IPAddressDisplayFormat.ip_only ? 'ip_only' : 'ip_with_flag'];
}

type FormatViewProps = {
  displayFormat?: string | null;
  /** The country code that is stored with the address, or an empty string; undefined for an example. */
  flag?: string;
  value?: string;
  shouldShowSemicolon?: boolean;
  underline?: boolean;
  centered?: boolean;
  hasMargin?: boolean;
};

/** One IP address, with its country's flag if the format includes it. */
export function FormatView({
  displayFormat,
  flag = defaultCountryCode,
  value,
  shouldShowSemicolon = false,
  underline = false,
  centered = false,
  hasMargin = true,
}: FormatViewProps) {
  const styles = useStyles();
  const address = displayIpAddress(displayFormat, value);
  return (
    <View style={[styles.row, centered && styles.centered]}>
      {displayFormat === IPAddressDisplayFormat.ip_with_flag ? (
        <CountryFlag testID="flag-container" address={address} countryCode={flag} />
      ) : null}
      <SmallFont
        testID="value-container"
        numberOfLines={1}
        style={[
          styles.text,
          underline && styles.underline,
          hasMargin && !shouldShowSemicolon && styles.margin,
        ]}
      >
        {address}
      </SmallFont>
      {shouldShowSemicolon ? <SmallFont style={styles.margin}>;</SmallFont> : null}
    </View>
  );
}
