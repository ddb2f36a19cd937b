import { Text } from 'react-native';
import { linkingType, redirectTo } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

/** Prevents line breaks within the underlined names. */
const NO_BREAK_SPACE = '\u00a0';

export function TermsAndPrivacy() {
  const { t } = useTranslation();
  const styles = useStyles();
  const page = (type: linkingType, title: string) => (
    <Text accessibilityRole="link" onPress={() => void redirectTo(type)} style={styles.link}>
      {t(title).replaceAll(' ', NO_BREAK_SPACE)}
    </Text>
  );
  return (
    <ExtraSmallFont style={styles.text}>
      {`${t('auth.terms-and-privacy')} `}
      {page(linkingType.terms, 'solutions.more.terms-of-use')}
      {` ${t('common.and')} `}
      {page(linkingType.privacy, 'solutions.more.privacy-policy')}
    </ExtraSmallFont>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  text: {
    maxWidth: 250,
    alignSelf: 'center',
    textAlign: 'center',
    lineHeight: 18,
    color: colors.texts.mediumGray,
  },
  link: { textDecorationLine: 'underline' },
}));
