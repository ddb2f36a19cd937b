export const LinkDisplayFormat = {
  linkOnly: 'link_only',
  linkWithFavicon: 'link_with_favicon',
} as const;

export type LinkDisplayFormat = (typeof LinkDisplayFormat)[keyof typeof LinkDisplayFormat];
