import { inTurn } from '@/utils/inTurn';

/** Sends a change of a record after those that are still on their way, such as a move on a board. */
export function changeRecord<Result>(recordId: string, send: () => Promise<Result>): Promise<Result> {
  return inTurn(`record ${recordId}`, send);
}
