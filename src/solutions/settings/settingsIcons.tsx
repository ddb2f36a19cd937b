/*
 * Builds the icon components for the settings' rows from path strings, using the shared `icon` and
 * `line` helpers. Each path is passed with the same second argument, 1.8, so an icon added here
 * needs that value too if it is to match.
 */
import { icon, line } from '@/ui/icons/icons';

// The icons of the settings' rows.
export const GuideIcon = icon(
  'GuideIcon',
  line(
    'M12 6.5C10 5 7 4.5 3.5 4.8v13.4c3.5-.3 6.5 .2 8.5 1.7 2-1.5 5-2 8.5-1.7V4.8c-3.5-.3-6.5 .2-8.5 1.7zM12 6.5v13.4',
    1.8,
  ),
);
export const ManagersIcon = icon(
  'ManagersIcon',
  line(
    'M9 4.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zM2.8 19.5c.3-3.5 2.7-5.5 6.2-5.5s5.9 2 6.2 5.5M15.5 5a3.5 3.5 0 0 1 0 6.2M17.5 14.3c2.2.7 3.5 2.5 3.7 5.2',
    1.8,
  ),
);
export const ProfileIcon = icon(
  'ProfileIcon',
  line('M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20c.5-3.8 3.3-5.5 7.5-5.5s7 1.7 7.5 5.5', 1.8),
);
export const MoveIcon = icon('MoveIcon', line('M13 5H5v14h8M10 12h10.5M17 8.5l3.5 3.5-3.5 3.5', 1.8));
export const TemplateIcon = icon(
  'TemplateIcon',
  line('M4 4.5h16v5H4zM4 12.5h6.5v7H4zM13.5 12.5H20v7h-6.5z', 1.8),
);
