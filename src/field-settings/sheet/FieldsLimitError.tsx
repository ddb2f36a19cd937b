/*
 * Shows the caller's message in a tinted box under a fixed title, and hands the same message to
 * `useAnnouncement`.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useAnnouncement } from '@/ui/feedback/useAnnouncement';
import { InfoCircle } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The background is the theme's error colour at a tenth of full opacity, while the texts keep the
 * regular colour. `marginBottom` overrides `margin` on that side, so the space below is up to the
 * next element.
 */
const useStyles = makeStyles(({ colors, accents }) => ({
  box: {
    flexDirection: 'row',
    margin: 16,
    marginBottom: 0,
    padding: 12,
    gap: 12,
    borderRadius: 12,
    backgroundColor: withAlpha(accents.error, 0.1),
  },
  texts: { flex: 1, gap: 4 },
  title: { fontWeight: '500', color: colors.texts.regular },
  message: { color: colors.texts.regular },
}));

/** Tells why no more fields of this type can be added. */
export function FieldsLimitError({ limitErrorMessage }: { limitErrorMessage: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Needed besides the styles because the icon takes its colour as a prop.
  const { accents } = useTheme().currentTheme;
  // Gets the message alone; the title is only part of the box.
  useAnnouncement(limitErrorMessage);
  return (
    <View testID="fields-limit-error" role="alert" style={styles.box}>
      <InfoCircle size={20} fill={accents.error} />
      <View style={styles.texts}>
        <MediumFont style={styles.title}>{t('field-types.text.errors.limit-error-title')}</MediumFont>
        <SmallFont style={styles.message}>{limitErrorMessage}</SmallFont>
      </View>
    </View>
  );
}
