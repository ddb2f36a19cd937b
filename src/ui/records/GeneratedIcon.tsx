import { icon, line } from '../icons/icons';

/** Marks a value that the platform or a template makes. */
export const GeneratedIcon = icon('GeneratedIcon', line('M13 3L5 13.5h6L10 21l8.5-11H12.5z', 1.8), 14);
