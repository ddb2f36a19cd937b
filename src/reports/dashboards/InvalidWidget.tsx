import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

/** A panel that is crossed out. */
const InvalidWidgetIcon = icon(
  'InvalidWidgetIcon',
  line('M4 4l16 16M9 4h8a3 3 0 0 1 3 3v8M18.5 19.3A3 3 0 0 1 17 20H7a3 3 0 0 1-3-3V7c0-.6.2-1.1.5-1.6', 1.5),
  40,
);

const useStyles = makeStyles(({ colors }) => ({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginVertical: 5, textAlign: 'center', color: colors.main.dark },
  light: { color: colors.main.light },
}));

/** Shown in place of a widget whose content was deleted, or that the member may not see. */
export function InvalidWidget({ isBackgroundDark = false }: { isBackgroundDark?: boolean }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { main } = useTheme().currentTheme.colors;
  return (
    <View style={styles.block} testID="invalid-widget">
      <InvalidWidgetIcon fill={isBackgroundDark ? main.light : main.error} />
      <ExtraSmallFont style={[styles.text, isBackgroundDark && styles.light]}>
        {t('dashboard.widgets.invalid-widget')}
      </ExtraSmallFont>
    </View>
  );
}
