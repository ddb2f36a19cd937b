/*
 * Defines the icons of cells as SVG path data, wrapped by the shared `icon`, `solid` and `line`
 * helpers. Solid icons that show details inside a shape cut them out as holes, while the others
 * are drawn as strokes.
 */
import { icon, line, solid } from '@/ui/icons/icons';

const DISC = 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20z';
/**
 * Two circles of radius 1.5 around (8.5, 9.3) and (15.5, 9.3). They run clockwise and `DISC` runs
 * counterclockwise, so SVG's default nonzero fill rule leaves them open. A new detail on the disc
 * must run clockwise too, or it would vanish in the fill.
 */
const EYES = 'M8.5 7.8a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3zM15.5 7.8a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3z';

export const FilledStarIcon = icon(
  'FilledStarIcon',
  solid('M12 2l3 6.4 6.9.9-5.1 4.8 1.3 6.9-6.1-3.4L5.9 21l1.3-6.9L2.1 9.3 9 8.4z'),
  20,
);
export const HeartIcon = icon(
  'HeartIcon',
  solid(
    'M12 21C6 15.8 2 12.5 2 8.5 2 5.5 4.3 3.3 7.2 3.3c1.9 0 3.6.9 4.8 2.5 1.2-1.6 2.9-2.5 4.8-2.5C19.7 3.3 22 5.5 22 8.5c0 4-4 7.3-10 12.5z',
  ),
  20,
);
export const SmileyIcon = icon('SmileyIcon', solid(`${DISC}${EYES}M7 13.5h10a5 5 0 0 1-10 0z`), 20);
export const SadFaceIcon = icon(
  'SadFaceIcon',
  solid(`${DISC}${EYES}M7.3 17.8a5 5 0 0 1 9.4 0l-1.6.5a3.3 3.3 0 0 0-6.2 0z`),
  20,
);
export const FlagIcon = icon('FlagIcon', solid('M4.5 2h2v1.5H20l-3 4.8 3 4.9H6.5V22h-2z'), 20);
export const ThumbsUpIcon = icon(
  'ThumbsUpIcon',
  solid(
    'M2.5 10H7v11H2.5zM8.5 10l4-7.8c1.7 0 2.9 1.4 2.6 3.1L14.5 9H20a2 2 0 0 1 2 2.4l-1.5 7.8a2.2 2.2 0 0 1-2.2 1.8H8.5z',
  ),
  20,
);
export const EarthIcon = icon(
  'EarthIcon',
  line(
    'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM3 12h18M12 3c2.7 2.5 3.7 5.5 3.7 9s-1 6.5-3.7 9M12 3C9.3 5.5 8.3 8.5 8.3 12s1 6.5 3.7 9',
    1.8,
  ),
);
export const CommentIcon = icon(
  'CommentIcon',
  solid(
    'M4 2.5h16A2.5 2.5 0 0 1 22.5 5v10.5A2.5 2.5 0 0 1 20 18h-7l-5 4v-4H4a2.5 2.5 0 0 1-2.5-2.5V5A2.5 2.5 0 0 1 4 2.5z',
  ),
  23,
);
/**
 * The inner circle runs against the outline, which makes it a hole.
 */
export const MapMarkerIcon = icon(
  'MapMarkerIcon',
  solid(
    'M12 2a7.5 7.5 0 0 0-7.5 7.5C4.5 15 12 22 12 22s7.5-7 7.5-12.5A7.5 7.5 0 0 0 12 2zM12 6.8a2.7 2.7 0 1 1 0 5.4 2.7 2.7 0 0 1 0-5.4z',
  ),
  16,
);
/** A check mark beside a clock hand: completed, but late. */
export const CompletedLateIcon = icon(
  'CompletedLateIcon',
  line('M20.5 9.5A9 9 0 1 1 14.5 3.3M8 12l3 3L20.5 5.5', 2.2),
  20,
);
export const TimeTrackingIcon = icon(
  'TimeTrackingIcon',
  line('M12 6a7.5 7.5 0 1 0 0 15 7.5 7.5 0 0 0 0-15zM12 10v3.5M9.5 2.5h5'),
  14,
);
/**
 * The bar and the square dot of the exclamation mark are clockwise holes in the disc.
 */
export const ConfigurationErrorIcon = icon(
  'ConfigurationErrorIcon',
  solid(`${DISC}M10.9 6.5h2.2v7h-2.2zM10.9 15.3h2.2v2.2h-2.2z`),
  16,
);
