import { Colors } from '@/model/colors/Colors';
import { SolutionColors } from '@/model/colors/SolutionColors';
import { MyWorkHeaderTypes } from '@/model/inbox/MyWorkHeaderTypes';
import type { MyWorkItemKey } from '@/model/inbox/MyWorkItemKey';
import type { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import type { MyWorkStatus } from '@/model/inbox/MyWorkStatus';

export const flagColor: Record<MyWorkPriority, string> = {
  urgent: Colors.bRed,
  high: Colors.bOrange,
  normal: Colors.bGreen,
  low: Colors.bGrey,
  noPriority: 'transparent',
};

export const statusColor: Record<MyWorkStatus, string> = { open: Colors.bYellow, resolved: Colors.bGreen };

/** The colours of the due-date groups. */
export const dateColor: Record<MyWorkItemKey, string> = {
  overdue: SolutionColors.basePrimaryRed,
  today: SolutionColors.basePrimaryYellow,
  upcoming: SolutionColors.basePrimaryYellow,
  later: SolutionColors.basePrimaryGreen,
  'no-due-date': Colors.bGrey,
};

export const fieldMargin = 16;

const FIRST_COLUMN_ON_TABLETS = 400;

/** The widths of the columns; the first one has no title. */
export const fieldWidth: Record<MyWorkHeaderTypes, number> = {
  none: 300,
  priority: 120,
  status: 160,
  due_date: 140,
  resolved_date: 140,
  relates_to: 250,
};

export function getColumnWidth(column: MyWorkHeaderTypes, isTablet: boolean): number {
  return isTablet && column === MyWorkHeaderTypes.none ? FIRST_COLUMN_ON_TABLETS : fieldWidth[column];
}
