/*
 * Renders an already formatted number in one row, with flag and type depending on the display
 * format. The value is shown unchanged; the type's text is looked up here and translated.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { asLabel } from '@/i18n/writing';
import { defaultCountryCode, getPhoneTypeName, PhoneDisplayFormat, PhoneTypes } from '@/model/fields/phones';
import { emojiFlag } from '@/utils/emojiFlag';
import { useFontScale } from '../hooks/useFontScale';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, NormalFont, SmallFont } from '../theme/typography';

type Props = {
  type?: string | null;
  /** The formatted number. */
  value: string;
  /** A country code. */
  flag?: string;
  typePhone?: number;
  shouldShowSemicolon?: boolean;
  /**
   * Shows the type in grey and without the label form that `asLabel` gives it.
   */
  editStyleFormat?: boolean;
  /**
   * Ignored when a semicolon follows, since that has the margin instead.
   */
  hasMargin?: boolean;
  mediumSize?: boolean;
  centered?: boolean;
};

const useStyles = makeStyles(({ colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  flag: { marginRight: 6 },
  type: { flexShrink: 0, marginRight: 4, color: colors.texts.inputText },
  editType: { color: colors.texts.gray },
  number: { flexShrink: 1, color: colors.texts.inputText, fontWeight: text.extraSmall.weight },
  margin: { marginRight: 4 },
}));

/** A phone number in its display format: with the country's flag, with its type, or the number alone. */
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
  const styles = useStyles();
  const { t } = useTranslation();
  const fontScale = useFontScale();
  const hasType = type === PhoneDisplayFormat.number_flag_type;
  // Any format other than the number alone keeps the flag, including null and undefined. An empty
  // `flag` still hides it, because the default country replaces just undefined.
  const hasFlag = type !== PhoneDisplayFormat.number_only;
  // False for the other formats and empty for an unknown type; both leave the type out.
  const typeName = hasType && getPhoneTypeName(typePhone);
  const typeText = typeName ? t(`field-types.phone.settings.${typeName}`) : '';
  const Font = mediumSize ? MediumFont : SmallFont;
  // The medium size lets the number take more lines as the font grows: one at a scale of 1, two at
  // 1.3. The small size stays on one line.
  return (
    <View style={[styles.row, centered && styles.centered]}>
      {hasFlag && flag ? (
        <NormalFont testID="flag-container" style={styles.flag}>
          {emojiFlag(flag)}
        </NormalFont>
      ) : null}
      {typeText ? (
        <Font numberOfLines={1} style={[styles.type, editStyleFormat && styles.editType]}>
          {editStyleFormat ? typeText : asLabel(typeText)}
        </Font>
      ) : null}
      <Font
        testID="value-container"
        numberOfLines={mediumSize ? Math.ceil(fontScale) : 1}
        style={[styles.number, hasMargin && !shouldShowSemicolon && styles.margin]}
      >
        {value}
      </Font>
      {shouldShowSemicolon ? <Font style={styles.margin}>;</Font> : null}
    </View>
  );
}
