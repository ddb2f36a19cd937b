import { Text } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

/** The link to the sign-up, for those without a workspace. */
export function SignUpFooter({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <MediumFont style={styles.text}>
      {`${t('auth.sign-up-question')}  `}
      <Text accessibilityRole="button" onPress={onPress} style={styles.link}>
        {t('auth.sign-up')}
      </Text>
    </MediumFont>
  );
}

const useStyles = makeStyles(({ colors, accents }) => ({
  text: { paddingVertical: 10, textAlign: 'center', color: colors.texts.inputText },
  link: { color: accents.link },
}));
