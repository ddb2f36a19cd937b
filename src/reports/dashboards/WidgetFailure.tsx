import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useRetryWhenConnected } from '@/ui/feedback/useRetryWhenConnected';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

type Props = { onRetry: () => void; isBackgroundDark?: boolean };

const useStyles = makeStyles(({ text }) => ({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { textAlign: 'center' },
  button: { paddingVertical: 5, paddingHorizontal: 14, borderWidth: 1, borderRadius: 8 },
  buttonText: { fontFamily: text.family.medium },
}));

/**
 * Shown in place of a widget whose content could not be loaded, with a retry button. Small, because several widgets
 * of a dashboard can fail at once.
 */
export const WidgetFailure = observer(function WidgetFailure({ onRetry, isBackgroundDark = false }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { main, texts } = useTheme().currentTheme.colors;
  useRetryWhenConnected(onRetry);
  const color = isBackgroundDark ? main.light : texts.darkBlue;
  return (
    <View style={styles.block} testID="widget-failure">
      <ExtraSmallFont style={[styles.text, { color }]}>{t('progress.error-dialog-message')}</ExtraSmallFont>
      <Touchable onPress={onRetry} hitSlop={8} style={[styles.button, { borderColor: color }]}>
        <ExtraSmallFont style={[styles.buttonText, { color }]}>
          {t('progress.error-dialog-try-again')}
        </ExtraSmallFont>
      </Touchable>
    </View>
  );
});
