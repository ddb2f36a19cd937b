/*
 * Tells that a search found nothing, with an illustration, a translated title and, if it could
 * help, a hint to change the query. The title is both displayed and passed to `useAnnouncement`.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '../icons/illustrations';
import { makeStyles } from '../theme/makeStyles';
import { LargeFont, SmallFont } from '../theme/typography';
import { useAnnouncement } from './useAnnouncement';

/**
 * The subtitle has the same size and line height as the one in `EmptyListPlaceholder`: small text
 * plus one, and its line height minus two.
 */
const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  block: { alignItems: 'center', paddingHorizontal: 16 },
  lower: { marginTop: 50 },
  title: {
    marginTop: 20,
    marginBottom: 10,
    textAlign: 'center',
    fontWeight: '500',
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  subtitle: {
    textAlign: 'center',
    fontSize: text.small.size + 1,
    lineHeight: text.small.lineHeight - 2,
    color: colors.texts.mediumGray,
  },
}));

type Props = {
  /**
   * The block has no `flex`, so it does not centre itself vertically; this sets it 50 lower.
   */
  isMarginTop?: boolean;
  /** Whether another search may find something. */
  hasQuery?: boolean;
};

export function NoSearchResults({ isMarginTop = false, hasQuery = true }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const title = t('search.no-results-found');
  // Only the title is passed on here; the hint about the query is not part of it.
  useAnnouncement(title);
  return (
    <View role="status" style={[styles.block, isMarginTop && styles.lower]}>
      <Illustration sign="search" />
      <LargeFont style={styles.title}>{title}</LargeFont>
      {hasQuery ? <SmallFont style={styles.subtitle}>{t('search.try-changing-query')}</SmallFont> : null}
    </View>
  );
}
