/*
 * Draws a vote cell by handing the state that useVote derives from the value, slug and params to
 * Vote.
 */
import { observer } from 'mobx-react-lite';
import type { FieldCellProps } from './FieldCellProps';
import { getVoteCount, useVote } from './parts/useVote';
import { Vote } from './parts/Vote';

export const VoteField = observer(function VoteField({
  fieldValue,
  slug,
  params,
  GroupViewComponent,
}: FieldCellProps) {
  // On a kanban the label gets a width of 35 and the progress line none; elsewhere the line gets
  // 72.
  const vote = useVote(fieldValue, slug, params);
  return (
    <Vote
      isLinkedRecordOpened={vote.isLinkedRecordOpened}
      progressLineWidth={vote.isKanban ? undefined : 72}
      labelWidth={vote.isKanban ? 35 : undefined}
      height={24}
      isChecked={vote.hasVoted}
      checkedCount={getVoteCount(fieldValue)}
      totalCount={vote.getTotalCount}
      color={vote.getColor}
      GroupViewComponent={GroupViewComponent}
    />
  );
});
