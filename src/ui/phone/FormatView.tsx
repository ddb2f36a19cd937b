/*
 * Lays out a phone number in one row: flag, type, number and semicolon, of which all but the
 * number are optional. The format decides on flag and type, while the other props affect just the
 * look.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { emojiFlag } from '@/utils/emojiFlag';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, NormalFont, SmallFont } from '../theme/typography';
import { defaultCountryCode, getPhoneTypeKey, PhoneDisplayFormat, PhoneTypes } from './phoneFormats';

type Props = {
  type?: string | null;
  /** The number as text. */
  value?: string;
  /** A country code. */
  flag?: string;
  /**
   * An unknown type, such as 3, has no text key, so the type is left out.
   */
  typePhone?: number;
  shouldShowSemicolon?: boolean;
  /** The grey look of the phone editor. */
  editStyleFormat?: boolean;
  /**
   * Has no effect next to a semicolon, which then carries the margin itself.
   */
  hasMargin?: boolean;
  mediumSize?: boolean;
  centered?: boolean;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  centered: { justifyContent: 'center' },
  flag: { marginRight: 4 },
  type: { flexShrink: 0, marginRight: 4, color: colors.texts.inputText },
  greyType: { color: colors.texts.labelGray },
  number: { flexShrink: 1, color: colors.texts.inputText },
  margin: { marginRight: 4 },
}));

/** A phone number with the flag and the type that the format asks for. */
export function FormatView({
  type,
  value,
  flag = defaultCountryCode,
  typePhone = PhoneTypes.office,
  shouldShowSemicolon = false,
  editStyleFormat = false,
  hasMargin = true,
  mediumSize = false,
  centered = true,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // `||` makes an empty string count as missing too, like null: the number then appears with its
  // flag.
  const format = type || PhoneDisplayFormat.number_with_flag;
  const emoji = format === PhoneDisplayFormat.number_only ? '' : emojiFlag(flag);
  // For example, type 2 gives `field-types.phone.settings.mobile`. Its text gets a colon, except
  // in the editor's look.
  const typeKey = format === PhoneDisplayFormat.number_flag_type ? getPhoneTypeKey(typePhone) : undefined;
  const Number = mediumSize ? MediumFont : SmallFont;
  return (
    <View style={[styles.row, centered && styles.centered]}>
      {emoji ? (
        <NormalFont testID="flag-container" style={styles.flag}>
          {emoji}
        </NormalFont>
      ) : null}
      {typeKey ? (
        <SmallFont numberOfLines={1} style={[styles.type, editStyleFormat && styles.greyType]}>
          {editStyleFormat ? t(typeKey) : `${t(typeKey)}:`}
        </SmallFont>
      ) : null}
      <Number
        testID="value-container"
        numberOfLines={1}
        style={[styles.number, hasMargin && !shouldShowSemicolon && styles.margin]}
      >
        {value}
      </Number>
      {shouldShowSemicolon ? <SmallFont style={styles.margin}>;</SmallFont> : null}
    </View>
  );
}
