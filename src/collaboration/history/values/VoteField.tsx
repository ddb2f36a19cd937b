import { getVoteCount } from '@/cells/parts/useVote';
import { useTranslation } from '@/i18n/useTranslation';
import type { HistoryValueProps } from './HistoryValueProps';
import { ValueBlock, ValueContainer, ValueText } from './ValueBlock';

/** Says whether there are more votes than before: a vote that moved to another member counts as removed. */
export function VoteField({ prevValue, currentValue, fieldLabel }: HistoryValueProps) {
  const { t } = useTranslation();
  const total = getVoteCount(currentValue);
  const isRemoved = getVoteCount(prevValue) >= total;
  return (
    <ValueBlock title={fieldLabel}>
      <ValueContainer isPrevious={isRemoved}>
        <ValueText>
          <ValueText isPrevious={isRemoved}>
            {t(`field-types.vote.history.${isRemoved ? 'removed' : 'added'}_vote`)}
          </ValueText>{' '}
          {t('field-types.vote.history.total_vote', { $totalVote: total })}
        </ValueText>
      </ValueContainer>
    </ValueBlock>
  );
}
