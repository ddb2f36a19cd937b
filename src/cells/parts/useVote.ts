import { computedFn } from 'mobx-utils';
import type { VoteModel, VoteValue } from '@/fields/configs/VoteFieldConfig';
import { toNumber } from '@/fields/numberComparisons';
import { asList, memberOf, textMember } from '@/fields/readValue';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { getSetting } from '@/model/fields/missingSettings';
import type { VoteSummaryMember } from '@/model/fields/VoteSummaryMember';
import { Modal } from '@/model/records/Modal';
import type { SolutionRecordsStore } from '@/stores/SolutionRecordsStore';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { getReducedField } from './formulaReduceStructure';
import { useIsOnBoard } from './useIsOnBoard';

export function getVoteCount(value: unknown): number {
  return toNumber(memberOf(value, 'total_votes')) || 0;
}

/** Shared by all cells of a field, because otherwise each cell would sum up the whole application. */
const sumVotes = computedFn((store: SolutionRecordsStore, applicationId: string, slug: string) =>
  store.availableRecords(applicationId).reduce((total, record) => total + getVoteCount(record[slug]), 0),
);

/** The current day in the device's time zone. */
function getLocalDay(): string {
  const now = new Date();
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString().slice(0, 10);
}

/** What a vote field displays besides its value. */
export function useVote(value: unknown, slug = '', params?: FieldParamsModel) {
  const { solutionRecordsStore, memberStore, fieldEditorModalStore, applicationListStore } = useStores();
  const isKanban = useIsOnBoard();
  const { reportId, applicationId } = useCurrentSolution();
  const { currentMemberId } = memberStore;
  const visibleFields = applicationListStore.gridStructure(applicationId, reportId);
  const votes = asList(memberOf(value, 'votes'));

  return {
    isKanban,
    /** Whether the signed-in member has voted. */
    hasVoted: votes.some((vote) => textMember(vote, 'user_id') === currentMemberId),
    /** The number of votes in all loaded records of the application, without deleted ones. */
    getTotalCount: sumVotes(solutionRecordsStore, applicationId, slug.replace('_target_field', '')),
    getColor: getReducedField(visibleFields, slug)?.params?.color || getSetting('votefield', params, 'color'),
    isLinkedRecordOpened: fieldEditorModalStore.fieldEditorModal === Modal.recordsToLinkModal,

    getSummaryMember: (voters: readonly VoteModel[]): VoteSummaryMember[] =>
      voters.map(({ user_id: id, date: voteDate }) => {
        const member = memberStore.membersById.get(id);
        return {
          id,
          voteDate,
          fullName: member?.fullName,
          profileImage: member?.profileImage,
          companyName: member?.companyName,
          department: member?.department,
        };
      }),

    /** Adds or removes the signed-in member's vote, and returns the new value. */
    onVote(vote: VoteValue, isChecked: boolean): VoteValue {
      if (!currentMemberId) return vote;
      if (isChecked) {
        return {
          total_votes: Math.max(vote.total_votes - 1, 0),
          votes: vote.votes.filter(({ user_id }) => user_id !== currentMemberId),
        };
      }
      return {
        total_votes: vote.total_votes + 1,
        votes: [...vote.votes, { user_id: currentMemberId, date: getLocalDay() }],
      };
    },
  };
}
