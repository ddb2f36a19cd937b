import type { ComponentType } from 'react';
import { CommentIcon, FlagIcon } from '@/cells/parts/drawings';
import { MyWorkItemType } from '@/model/inbox/MyWorkItemType';
import type { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import { icon, type IconProps, line } from '@/ui/icons/icons';
import { flagColor } from './workLooks';

const ChecklistItemIcon = icon('ChecklistItemIcon', line('M4 4h16v16H4zM8 12l3 3 5-6'));
const RecordIcon = icon('RecordIcon', line('M4 5h16v14H4zM4 10h16M9 10v9'));

export const SortIcon = icon('SortIcon', line('M12 4v16M6 14l6 6 6-6'), 10);

/** The sign of an item's type; tasks have none. */
export const typeIcons: Partial<Record<MyWorkItemType, ComponentType<IconProps>>> = {
  [MyWorkItemType.comment]: CommentIcon,
  [MyWorkItemType.checklistItem]: ChecklistItemIcon,
  [MyWorkItemType.record]: RecordIcon,
};

export function PriorityFlag({ priority, size = 16 }: { priority: MyWorkPriority; size?: number }) {
  return <FlagIcon size={size} fill={flagColor[priority]} />;
}
