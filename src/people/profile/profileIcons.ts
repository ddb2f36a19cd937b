/*
 * Builds the icons of the profile's menu and screens from SVG path data, each once, when the
 * module loads. The paths all keep within 0 to 24 on both axes, so a new one has to be drawn to
 * that scale to match the others in size.
 */
import { icon, line } from '@/ui/icons/icons';

/**
 * The lid, its handle, the tapering body and two strokes inside it, in that order.
 */
const BIN = 'M4 7h16M9.5 7V4.5h5V7M6 7l1 13h10l1-13M10 11v5M14 11v5';

/**
 * The head is drawn as two half circles, because a single arc that ends where it starts draws
 * nothing.
 */
export const PersonIcon = icon(
  'PersonIcon',
  line('M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20a7.5 7.5 0 0 1 15 0', 1.8),
);
export const WorkspaceIcon = icon(
  'WorkspaceIcon',
  line('M4 20V5h10v15M14 9.5h6V20M2.5 20h19M7.5 9h3M7.5 13h3M7.5 17h3', 1.8),
);
/**
 * Each line has a gap around its upright mark: the upper one stops at 13 and goes on at 17, around
 * the mark at 15.
 */
export const PreferencesIcon = icon(
  'PreferencesIcon',
  line('M4 7h9M17 7h3M4 17h3M11 17h9M15 5v4M9 15v4', 1.8),
);
export const PasswordIcon = icon(
  'PasswordIcon',
  line('M6 10.5h12v9H6zM8.5 10.5V7.8a3.5 3.5 0 0 1 7 0v2.7M12 14v2.2', 1.8),
);
export const SessionsIcon = icon('SessionsIcon', line('M3 5h18v11H3zM9 20h6M12 16v4', 1.8));
export const LoginHistoryIcon = icon(
  'LoginHistoryIcon',
  line('M4 4v5h5M4.5 9a8.5 8.5 0 1 1-1 4M12 7.5V12l3 2', 1.8),
);
export const DeleteProfileIcon = icon('DeleteProfileIcon', line(BIN, 1.8));
export const CameraIcon = icon(
  'CameraIcon',
  line('M4 8h3.5L9 5.5h6L16.5 8H20v11H4zM12 10.2a3.2 3.2 0 1 0 0 6.4 3.2 3.2 0 0 0 0-6.4z', 1.8),
);
export const PlaceIcon = icon(
  'PlaceIcon',
  line(
    'M12 21s7-6.2 7-11.5a7 7 0 0 0-14 0C5 14.8 12 21 12 21zM12 7.2a2.4 2.4 0 1 0 0 4.8 2.4 2.4 0 0 0 0-4.8z',
    1.8,
  ),
);
export const PhoneDeviceIcon = icon('PhoneDeviceIcon', line('M7 3h10v18H7zM11 18h2', 1.8));
