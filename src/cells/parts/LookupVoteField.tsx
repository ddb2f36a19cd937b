/*
 * Shows a translated vote count on one line, or nothing when there are no votes.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({ votes: { color: colors.texts.inputText } }));

/** How many members voted for a linked record. */
export function LookupVoteField({ total_votes: count }: { total_votes: number }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Negated so that NaN and undefined also return null, which `count <= 0` would let through.
  if (!(count > 0)) return null;
  return (
    <SmallFont numberOfLines={1} style={styles.votes}>
      {t('field-types.vote.totalVote', { count })}
    </SmallFont>
  );
}
