/*
 * Shows a full page saying that there is no connection, with a picture, a heading and a
 * description in the middle and a button for the settings below them. The texts are looked up by
 * translation key and the colours come from the theme through `useStyles`.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { network } from '@/platform/network';
import { AppButton } from '@/ui/buttons/AppButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { NoNetworkPicture } from './pictures';

/** Replaces the whole app while the device is offline. */
export function NoNetwork() {
  const { t } = useTranslation();
  const styles = useStyles();

  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <NoNetworkPicture />
        <Typography fontSize={20} fontWeight="600" lineHeight={26} textAlign="center" style={styles.title}>
          {t('common.no-network')}
        </Typography>
        <Typography fontSize={15} lineHeight={21} textAlign="center" style={styles.description}>
          {t('common.no-network-description')}
        </Typography>
      </View>
      <AppButton title={t('common.go-to-settings')} onPress={() => void network.openSettings()} />
    </View>
  );
}

/**
 * `content` grows into the height that the button leaves, which centres the notice there and
 * pushes the button down to 40 above the end of the page. `maxWidth` keeps the lines short in a
 * wide window.
 */
const useStyles = makeStyles(({ colors }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 40,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', maxWidth: 360 },
  title: { marginTop: 24, color: colors.texts.regular },
  description: { marginTop: 8, color: colors.texts.regular, opacity: 0.7 },
}));
