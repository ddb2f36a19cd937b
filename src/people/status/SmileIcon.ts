import { icon, line } from '@/ui/icons/icons';

/** Stands for an emoji that is not chosen yet. */
export const SmileIcon = icon(
  'SmileIcon',
  line('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM8.5 14.5a4.5 4.5 0 0 0 7 0M9 9.5v.01M15 9.5v.01', 1.8),
);
