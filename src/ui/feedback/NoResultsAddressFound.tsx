/*
 * Shows a search illustration with a translated title and hint in a rounded, full-width box. It
 * takes no props and checks no address itself: the caller decides when to render it.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '../icons/illustrations';
import { makeStyles } from '../theme/makeStyles';
import { LargeFont, SmallFont } from '../theme/typography';

/**
 * The height is a minimum, so longer translations make the box grow. The font styles are mixed:
 * the title takes the weight of the theme's small text and the hint the size of its medium text,
 * so changes to those entries show up here.
 */
const useStyles = makeStyles(({ colors, text }) => ({
  block: {
    width: '100%',
    minHeight: 224,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 10,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  title: {
    marginTop: 12,
    marginBottom: 8,
    textAlign: 'center',
    fontWeight: text.small.weight,
    color: colors.texts.inputText,
  },
  hint: { textAlign: 'center', fontSize: text.medium.size, color: colors.texts.mediumGray },
}));

/** Replaces the map when an address has no coordinates. */
export function NoResultsAddressFound() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.block}>
      <Illustration sign="search" size={80} />
      <LargeFont style={styles.title}>{t('fields-to-display.can-not-vizualize-map')}</LargeFont>
      <SmallFont style={styles.hint}>{t('fields-to-display.can-not-vizualize-map-helper')}</SmallFont>
    </View>
  );
}
