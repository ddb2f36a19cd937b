/*
 * Shows a fixed translated text in a faint, rounded pill. It takes no props, so it can stand in
 * for a value of any type without reading it.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { withAlpha } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

/**
 * The radius is half the height, which rounds the ends fully; change both together. The width is
 * capped, so the text is cut off in narrow cells.
 */
const useStyles = makeStyles(({ colors }) => ({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: withAlpha(colors.texts.disabledText, 0.6),
  },
  text: { color: colors.texts.inputText },
}));

/** The placeholder for values of types without a cell. */
export function NotSupported() {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.pill}>
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.text}>
        {t('common.not-supported')}
      </SmallFont>
    </View>
  );
}
