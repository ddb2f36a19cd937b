/*
 * Renders a small line of text with the number of tags that can still be chosen.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  text: { marginVertical: 6, color: withAlpha(colors.texts.labelGray, 0.92) },
}));

/** How many more tags can be chosen. */
export function TagsLeft({ count, limit, label }: { count: number; limit: number; label: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The wording depends on whether a tag is chosen yet. With a limit of 12, three tags give
  // 'can-add-more' and a count of 9, and none gives 'can-add' and 12.
  const key = count > 0 ? 'can-add-more' : 'can-add';
  return (
    <ExtraSmallFont style={styles.text}>
      {t(`personal-information.tabs.about-me.${key}`, { count: limit - count, $tags: label })}
    </ExtraSmallFont>
  );
}
