/*
 * Shows one country as a row of flag, name and calling code, with room for an icon at the end. The
 * default view replaces the name with a fixed text and leaves out flag and code.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, NormalFont } from '../theme/typography';

type Props = {
  /** The option for the country of whoever fills in the field. */
  isDefaultView?: boolean;
  countryFlag?: string;
  countryName?: string;
  countryOriginName?: string;
  /**
   * Digits without the plus sign, which is added here.
   */
  countryPhoneCode?: string;
  /** Appends the calling code to the name. */
  shouldShowTogether?: boolean;
  /** Shown at the end of the row. */
  icon?: ReactNode;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  flag: { marginRight: 10 },
  name: { flexShrink: 1, color: colors.texts.inputText },
  code: { marginLeft: 6, color: colors.texts.gray },
  icon: { width: 30, marginLeft: 'auto', alignItems: 'flex-end' },
}));

export function CountryView({
  isDefaultView = false,
  countryFlag,
  countryName = '',
  countryOriginName,
  countryPhoneCode,
  shouldShowTogether = false,
  icon,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // A missing code stays empty, so that no lone "+" is shown.
  const code = countryPhoneCode && `+${countryPhoneCode}`;
  const origin = countryOriginName && `(${countryOriginName})`;
  // With "Germany", "Deutschland" and "49" this gives "Germany (Deutschland) +49" when shown
  // together. Otherwise the code is left out here and follows as a grey text, which stays readable
  // when a long name is cut off.
  const label = [countryName, origin, shouldShowTogether && code].filter(Boolean).join(' ');
  return (
    <View style={styles.row}>
      {!isDefaultView && countryFlag ? (
        <NormalFont testID="flag-container" style={styles.flag}>
          {countryFlag}
        </NormalFont>
      ) : null}
      <MediumFont testID="label-container" numberOfLines={1} style={styles.name}>
        {isDefaultView ? t('field-types.phone.defaults.placeholder') : label}
      </MediumFont>
      {!isDefaultView && !shouldShowTogether && code ? (
        <MediumFont style={styles.code}>{code}</MediumFont>
      ) : null}
      {icon ? (
        <View testID="icon-container" style={styles.icon}>
          {icon}
        </View>
      ) : null}
    </View>
  );
}
