import { icon, line } from '@/ui/icons/icons';

export const CommentsIcon = icon('CommentsIcon', line('M4 4.5h16v12h-9l-4.5 3.5v-3.5H4z', 1.8), 20);

export const WatchersIcon = icon(
  'WatchersIcon',
  line(
    'M2 12c2.6-4.3 6-6.5 10-6.5s7.4 2.2 10 6.5c-2.6 4.3-6 6.5-10 6.5S4.6 16.3 2 12zM12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6z',
    1.8,
  ),
  20,
);
