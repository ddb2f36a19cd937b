import { useMemo, useRef, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { Records } from '@/report-engine/pipeline/keepBeside';
import { applyMoves, type KanbanMove } from './kanbanMoves';

/**
 * Keeps moved cards where they were dropped until the platform has answered. A card whose move is refused goes back.
 *
 * @param moveCard sends a move and stores the response
 */
export function usePendingMoves(records: Records, moveCard: (move: KanbanMove) => Promise<void>) {
  const [moves, setMoves] = useState<readonly KanbanMove[]>([]);
  // One request after the other: each names neighbours that may have been moved just before.
  const queue = useRef(Promise.resolve());

  const send = async (move: KanbanMove) => {
    try {
      await moveCard(move);
    } catch (error) {
      // The member has already seen an alert.
      void ErrorReportingService.captureException(error, { recordId: move.recordId });
    }
    setMoves((others) => others.filter((other) => other !== move));
  };
  return {
    shownRecords: useMemo(() => applyMoves(records, moves), [records, moves]),
    onMove(move: KanbanMove) {
      setMoves((others) => [...others, move]);
      queue.current = queue.current.then(() => send(move));
    },
  };
}
