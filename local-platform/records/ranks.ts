import type { RecordData } from '../data/types.ts';
import { rankOf } from './emptyRecord.ts';

export interface RankingParams {
  /** Only one of the neighbours is named: the next card, or the previous one at the end of a column. */
  previous_record_id?: string | null;
  next_record_id?: string | null;
  report_id?: string;
}

const WHOLE_DIGITS = 13;

/** The middle of two ranks, with as many digits as it takes: halving a number would run out of them. */
function rankBetween(low: string, high: string) {
  const length = Math.max(low.length, high.length);
  const [from, to] = [low, high].map((rank) => BigInt(`${rank.replace('.', '').padEnd(length - 1, '0')}0`));
  const middle = String((from! + to!) / 2n).padStart(length, '0');
  return `${middle.slice(0, WHOLE_DIGITS)}.${middle.slice(WHOLE_DIGITS)}`;
}

/** The place of a moved card in a report's order: between its new neighbour and the record on the other side of it. */
export function newRank(
  moved: RecordData,
  records: readonly RecordData[],
  { previous_record_id: previous, next_record_id: next, report_id: key = 'default' }: RankingParams,
): RecordData['ranking'] {
  const rankIn = ({ ranking }: RecordData) => ranking[key] ?? ranking.default;
  const neighbour = records.find(({ id }) => id === (next ?? previous));
  const rank = neighbour && rankIn(neighbour);
  if (!rank) return {};
  let other: string | undefined;
  for (const record of records) {
    const found = record.id === moved.id ? undefined : rankIn(record);
    if (!found) continue;
    const isCloser = next
      ? found < rank && (!other || found > other)
      : found > rank && (!other || found < other);
    if (isCloser) other = found;
  }
  return {
    [key]: next
      ? rankBetween(other ?? rankOf(0), rank)
      : rankBetween(rank, other ?? rankOf(Number(rank) / 1000 + 1)),
  };
}
