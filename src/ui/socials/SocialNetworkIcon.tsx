import Svg, { Path } from 'react-native-svg';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { Colors } from '@/model/Colors';

/** Each in a box of 24 by 24. */
const drawings: Record<SocialNetwork, { color: string; path: string }> = {
  facebook: {
    color: Colors.facebook,
    path: 'M14 22v-8h2.9l.5-3.5H14V8.3c0-1 .4-1.8 1.9-1.8h1.7V3.3A21 21 0 0 0 15.1 3.2C12.5 3.2 10.5 4.8 10.5 7.8v2.7H7.5V14h3v8z',
  },
  twitter: {
    color: Colors.twitter,
    path: 'M21.5 6.2a7.6 7.6 0 0 1-2.2.6 3.8 3.8 0 0 0 1.7-2.1 7.7 7.7 0 0 1-2.4.9 3.85 3.85 0 0 0-6.6 3.5 10.9 10.9 0 0 1-7.9-4 3.85 3.85 0 0 0 1.2 5.1 3.8 3.8 0 0 1-1.7-.5 3.85 3.85 0 0 0 3.1 3.8 3.9 3.9 0 0 1-1.7.1 3.85 3.85 0 0 0 3.6 2.7A7.75 7.75 0 0 1 2.9 17.9a10.9 10.9 0 0 0 5.9 1.7c7.1 0 11-5.9 11-11v-.5a7.8 7.8 0 0 0 1.7-1.9z',
  },
  instagram: {
    color: Colors.instagram,
    path: 'M8 2.5h8A5.5 5.5 0 0 1 21.5 8v8a5.5 5.5 0 0 1-5.5 5.5H8A5.5 5.5 0 0 1 2.5 16V8A5.5 5.5 0 0 1 8 2.5zm0 2A3.5 3.5 0 0 0 4.5 8v8A3.5 3.5 0 0 0 8 19.5h8a3.5 3.5 0 0 0 3.5-3.5V8A3.5 3.5 0 0 0 16 4.5zM12 7.3a4.7 4.7 0 1 1 0 9.4 4.7 4.7 0 0 1 0-9.4zm0 2a2.7 2.7 0 1 0 0 5.4 2.7 2.7 0 0 0 0-5.4zM17 5.9a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2z',
  },
  linkedin: {
    color: Colors.linkedin,
    path: 'M5 3.2a2 2 0 1 1 0 4 2 2 0 0 1 0-4zM3.3 9h3.4v11.5H3.3zM9 9h3.3v1.6c.5-.9 1.7-1.9 3.5-1.9 3.6 0 4.4 2.3 4.4 5.4v6.4h-3.4v-5.7c0-1.4 0-3.1-1.9-3.1s-2.4 1.5-2.4 3v5.8H9z',
  },
};

type Props = { socialNetwork: SocialNetwork; size?: number };

/** The sign of a network in its own colour. */
export function SocialNetworkIcon({ socialNetwork, size = 20 }: Props) {
  const { color, path } = drawings[socialNetwork];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d={path} fill={color} fillRule="evenodd" />
    </Svg>
  );
}
