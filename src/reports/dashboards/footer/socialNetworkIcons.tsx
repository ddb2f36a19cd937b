/*
 * Maps the stored names of social networks to functions that draw their icons. Most are built by
 * `sign`, which turns a path into a white outline on a disc; three reuse the shared icons in their
 * brand colours. A caller first checks a stored name with `isSocialNetwork`, then calls the
 * function with a disc colour, which matters just for signs that have none of their own.
 */
import type { ReactNode } from 'react';
import { Circle, Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { socialNetworkIcons } from '@/ui/socials/SocialNetworkIcon';

const WHITE = Colors.custom1;

/** A white sign of lines on a disc: in the network's own colour, or in the one that is passed in. */
const sign = (lines: string, own?: string, strokeWidth = 2) =>
  function drawSign(color: string): ReactNode {
    // The coordinates assume a view box of 24 by 24, which the caller's `Svg` must supply. The
    // disc has its centre at 12 and a radius of 11, so it spans 1 to 23 and leaves a margin of one
    // unit.
    return (
      <>
        <Circle cx={12} cy={12} r={11} fill={own ?? color} />
        <Path
          d={lines}
          stroke={WHITE}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </>
    );
  };

/** A simple sign for each network, by its stored name. */
export const SOCIAL_NETWORK_ICONS = {
  // Like the LinkedIn and Instagram entries, this one takes no colour: whatever the caller passes
  // is ignored.
  facebook: () => socialNetworkIcons.facebook(Colors.facebook),
  'x-twitter': sign('M7.5 7l9 10M16.5 7l-9 10'),
  linkedin: () => socialNetworkIcons.linkedin(Colors.linkedin),
  instagram: () => socialNetworkIcons.instagram(Colors.instagram),
  pinterest: sign('M10 18.5V7h3a3.5 3.5 0 0 1 0 7h-3', '#C8232C'),
  github: sign(
    'M8.5 9v6M15.5 9c0 3.5-7 2-7 6M8.5 6.2a1.4 1.4 0 1 0 0 2.8 1.4 1.4 0 0 0 0-2.8M15.5 6.2a1.4 1.4 0 1 0 0 2.8 1.4 1.4 0 0 0 0-2.8M8.5 15a1.4 1.4 0 1 0 0 2.8 1.4 1.4 0 0 0 0-2.8',
    undefined,
    1.4,
  ),
  medium: sign('M7 16.5v-9l5 7 5-7v9'),
  'product-hunt': sign('M9.5 17V7.5H13a3 3 0 0 1 0 6H9.5', '#DA552F'),
  discourse: sign('M7 17.5l.8-2.8a5.3 5.3 0 1 1 2 2zM10 11h4.5M10 13.3h3', undefined, 1.5),
  telegram: sign('M6.5 12L17.5 7l-2 10-3.8-3zM11.7 14l2.8-3.5', '#2AABEE', 1.6),
  whatsapp: sign('M7 17l.9-2.9a5.4 5.4 0 1 1 2 2zM10.3 10c.3 2 1.5 3.2 3.6 3.5', '#25A35A', 1.6),
  slack: sign('M10 6.5v11M14 6.5v11M6.5 10h11M6.5 14h11', '#611F69', 1.8),
  discord: sign('M8 8.5c2.5-1.2 5.5-1.2 8 0l1.2 6.5c-3.3 2-7.1 2-10.4 0zM10 12v.6M14 12v.6', '#5865F2', 1.7),
  vimeo: sign('M7 8l4 9 6-10', '#1187B1', 2.4),
  snapchat: sign('M8.5 16.5V11a3.5 3.5 0 0 1 7 0v5.5l-1.8-1.2-1.7 1.2-1.7-1.2z', '#D9A400', 1.6),
  phone: sign(
    'M8.5 7l1.8 2.8-1.2 1.4a8 8 0 0 0 3.7 3.7l1.4-1.2 2.8 1.8-1.2 1.9C11 17.8 6.2 13 6.6 8.2z',
    undefined,
    1.5,
  ),
  youtube: sign('M6.5 8.5h11v7h-11zM11 10.8v2.4l2-1.2z', '#D9252A', 1.6),
  tiktop: sign('M13 7v7.5a2.5 2.5 0 1 1-2.5-2.5M13 7c.3 1.9 1.6 3 3.5 3.2', '#E0234F'),
  email: sign('M6.5 8.5h11v7.5h-11zM7 9l5 4 5-4', undefined, 1.5),
  link: sign(
    'M10.8 13.2l2.4-2.4M9.8 10.8l-1.5 1.5a2.4 2.4 0 0 0 3.4 3.4l1.5-1.5M14.2 13.2l1.5-1.5a2.4 2.4 0 0 0-3.4-3.4l-1.5 1.5',
    undefined,
    1.6,
  ),
} satisfies Record<string, (color: string) => ReactNode>;

/**
 * Derived from the table's keys, which `satisfies` keeps exact; annotating the table as a `Record`
 * would widen them to any string. A new sign without its own colour also belongs in the list
 * below, or it keeps the light theme's disc colour on a dark theme.
 */
type SocialNetwork = keyof typeof SOCIAL_NETWORK_ICONS;

/** The networks without a colour of their own. */
export const SOCIAL_ICONS_WITH_BLACK_COLOR: readonly SocialNetwork[] = [
  'phone',
  'link',
  'email',
  'x-twitter',
  'github',
  'discourse',
  'medium',
];

/**
 * Looks at the table's own keys, so an inherited name such as "constructor" is not taken for a
 * network, as it would be with `in`.
 */
export const isSocialNetwork = (name: string): name is SocialNetwork =>
  Object.hasOwn(SOCIAL_NETWORK_ICONS, name);
