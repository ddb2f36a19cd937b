/*
 * Two outline icons for contacting somebody, with a default size of 20 and strokes of 1.8 instead
 * of the usual 24 and 2.
 */
import { icon, line } from './icons';

export const CallIcon = icon(
  'CallIcon',
  line(
    'M5 3.5h4l1.8 4.6-2.3 1.7a12.5 12.5 0 0 0 5.7 5.7l1.7-2.3 4.6 1.8v4a1.8 1.8 0 0 1-1.9 1.8A16.2 16.2 0 0 1 3.2 5.4 1.8 1.8 0 0 1 5 3.5z',
    1.8,
  ),
  20,
);
export const MessageIcon = icon(
  'MessageIcon',
  line(
    'M4.5 4h15A1.5 1.5 0 0 1 21 5.5v10a1.5 1.5 0 0 1-1.5 1.5H12l-4.5 4v-4h-3A1.5 1.5 0 0 1 3 15.5v-10A1.5 1.5 0 0 1 4.5 4zM7.5 8.5h9M7.5 12.5h6',
    1.8,
  ),
  20,
);
