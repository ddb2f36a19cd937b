/** SVG paths of the entries' icons, in a 24x24 view box. */
export const moreIcons = {
  'member-directory':
    'M9 5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zM2.5 19.5a6.5 6.5 0 0 1 13 0M16 5.3a3.5 3.5 0 0 1 0 6.4M18 14.3a6.5 6.5 0 0 1 3.5 5.2',
  'invite-member':
    'M10 5a3.7 3.7 0 1 0 0 7.4A3.7 3.7 0 0 0 10 5zM3 20a7 7 0 0 1 11.5-5.4M18.5 13.5v7M15 17h7',
  'dark-mode.toolbar-title': 'M20 14.2A8.3 8.3 0 1 1 9.8 4a6.6 6.6 0 0 0 10.2 10.2z',
  'contact-us': 'M4 5h16v11h-8.5L7 20v-4H4zM8 9h8M8 12h5',
  'rate-our-app': 'M12 3l2.8 5.7 6.2.9-4.5 4.4 1.1 6.2L12 17.3l-5.6 2.9 1.1-6.2L3 9.6l6.2-.9z',
  'privacy-policy':
    'M12 3l7.5 2.8v5.4c0 4.6-3 7.8-7.5 9.8-4.5-2-7.5-5.2-7.5-9.800V5.800zM8.8 11.800l2.4 2.4 4.2-4.6',
  'terms-of-use': 'M6 3.800h8.500L18.5 8v12.200H6zM14 4v4.400h4.300M9 12.300h6.500M9 15.800h6.5',
  'app-version': 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM12 11v5.500M12 7.600v.01',
  logout: 'M14 4H5v16h9M10 12h11M17 8l4 4-4 4',
} as const;

export type MoreEntryName = keyof typeof moreIcons;
