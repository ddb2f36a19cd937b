/*
 * Handles votes, kept as a list together with a total. Texts, sorting and grouping read the stored
 * total through countVotes. Merging pairs the votes by user_id, so that each member keeps one
 * vote, and takes a new total from the merged list.
 */
import { FieldType } from '@/model/fields/FieldType';
import { isEmpty } from '@/utils/isEmpty';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { keyIn, mergeEntriesOf } from '../mergeValues';
import { matchesNumber, toNumber } from '../numberComparisons';
import { flatList, memberOf, objectsIn, singleValue, textMember } from '../readValue';

export interface VoteModel {
  user_id: string;
  date: string;
}

export interface VoteValue {
  total_votes: number;
  votes: VoteModel[];
}

export const defaultVote: VoteValue = Object.freeze({ total_votes: 0, votes: [] });

/** The votes in a value, without anything that is none. */
export function readVotes(value: unknown): VoteValue {
  // The total is the stored one and is not counted from the list. In each vote the spread must
  // come first, so that the id and date read as text replace the stored ones while other
  // properties are kept.
  return {
    total_votes: countVotes(value),
    votes: objectsIn(memberOf(value, 'votes')).map((vote) => ({
      ...vote,
      user_id: textMember(vote, 'user_id'),
      date: textMember(vote, 'date'),
    })),
  };
}

function countVotes(value: unknown): number {
  return toNumber(memberOf(singleValue(value), 'total_votes')) || 0;
}

function getText(_field: unknown, _fallback: string, value: unknown): string {
  // No votes give an empty text and not "0"; the fallback is not used.
  return countVotes(value) ? String(countVotes(value)) : '';
}

export const VoteFieldConfig: FieldConfig = {
  name: FieldType.votefield,
  label: 'field-types.collaboration-related.vote',
  icon: 'vote',
  hasDefaultTab: false,
  width: 160,
  getIconColor: iconColor('votefield'),
  getValue: getText,
  sortValue: (_field, value) => countVotes(value),
  groupValue: (value) => (countVotes(value) ? `-${countVotes(value)}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const vote = singleValue(value);
    const total = toNumber(memberOf(vote, 'total_votes'));
    // Emptiness depends on the list of votes, not on the total.
    return matchesNumber(comparison, total, toNumber(wanted), isEmpty(memberOf(vote, 'votes')));
  },
  findValue: getText,
  // A list of values gives one number each, and here a 0 is written out, as in "3, 0".
  recordTitle: (_field, value) => (value ? flatList(value).map(countVotes).join(', ') : ''),
  mergeValue: (_field, opened, mine, stored): VoteValue => {
    const votes = mergeEntriesOf<VoteModel>('votes', keyIn('user_id'), [opened, mine, stored]);
    // If two sides each add a vote to the same single one, both versions say 2, but the merged
    // list has 3.
    return { total_votes: votes.length, votes };
  },
  recordTemplate: () => ({ ...defaultVote }),
};
