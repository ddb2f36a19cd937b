import { createContext, useContext } from 'react';
import type { RecordModel } from '@/model/records/RecordModel';

/** What all cards of a board share. When it changes, every card re-renders. */
export interface BoardContextValue {
  cardWidth: number;
  cardHeight: number;
  coverSlug?: string;
  coverHeight: number;
  /** Undefined where records cannot be opened. */
  onRowPress?: (record: RecordModel) => void;
  /** Undefined for members who may not add records. */
  onItemAdd?: () => void;
  setHorizontalEnable: (isEnabled: boolean) => void;
}

export const BoardContext = createContext<BoardContextValue | null>(null);

export function useBoard(): BoardContextValue {
  const board = useContext(BoardContext);
  if (!board) throw new Error('A part of the board is drawn outside of it');
  return board;
}
