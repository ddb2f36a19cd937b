import { useMemo, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { Records } from '@/report-engine/pipeline/keepBeside';
import { changeRecord } from '@/stores/changeRecord';
import { inTurn } from '@/utils/inTurn';
import { applyMoves, type KanbanMove } from './kanbanMoves';

/**
 * Keeps moved cards where they were dropped until the platform has answered. A card whose move is refused goes back.
 *
 * @param moveCard sends a move and stores the response
 */
export function usePendingMoves(records: Records, moveCard: (move: KanbanMove) => Promise<void>) {
  const [moves, setMoves] = useState<readonly KanbanMove[]>([]);

  return {
    shownRecords: useMemo(() => applyMoves(records, moves), [records, moves]),
    onMove(move: KanbanMove) {
      const { recordId } = move;
      setMoves((others) => [...others, move]);
      // One request after the other: each names neighbours that may have been moved just before.
      const sent = inTurn('moves on boards', () => moveCard(move))
        // The member has already seen an alert.
        .catch((error: unknown) => void ErrorReportingService.captureException(error, { recordId }))
        .finally(() => setMoves((others) => others.filter((other) => other !== move)));
      // What else changes the record waits from now on, also while the move itself waits for others.
      void changeRecord(recordId, () => sent);
    },
  };
}
