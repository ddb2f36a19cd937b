import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { Colors } from '@/model/colors/Colors';

const WHITE = Colors.custom1;

/** The logo of each network on a ground of that colour. */
export const socialNetworkIcons: Record<SocialNetwork, (color: string) => ReactNode> = {
  facebook: (color) => (
    <>
      <Circle cx={12} cy={12} r={11} fill={color} />
      <Path
        d="M10.2 20v-7H8v-2.8h2.2V8.4c0-2.3 1.4-3.6 3.5-3.6h2.1v2.7h-1.4c-.9 0-1.3.5-1.3 1.2v1.5h2.6l-.4 2.8h-2.2v7z"
        fill={WHITE}
      />
    </>
  ),
  twitter: (color) => (
    <>
      <Circle cx={12} cy={12} r={11} fill={color} />
      <Path
        d="M9.5 5.5v9a3 3 0 0 0 3 3h2.7M9.5 10h5.7"
        stroke={WHITE}
        strokeWidth={2.8}
        strokeLinecap="round"
        fill="none"
      />
    </>
  ),
  instagram: (color) => (
    <>
      <Rect x={1} y={1} width={22} height={22} rx={6} fill={color} />
      <Rect x={5} y={5} width={14} height={14} rx={4.5} stroke={WHITE} strokeWidth={1.8} fill="none" />
      <Circle cx={12} cy={12} r={3.3} stroke={WHITE} strokeWidth={1.8} fill="none" />
      <Circle cx={15.9} cy={8.1} r={1} fill={WHITE} />
    </>
  ),
  linkedin: (color) => (
    <>
      <Rect x={1} y={1} width={22} height={22} rx={4} fill={color} />
      <Circle cx={6.9} cy={7} r={1.7} fill={WHITE} />
      <Path
        d="M6.9 10.5v7.5M11 18v-7.5M11 14c0-2 1.1-3 2.9-3s2.8 1.1 2.8 3v4"
        stroke={WHITE}
        strokeWidth={2.6}
        fill="none"
      />
    </>
  ),
};

export function SocialNetworkIcon({
  socialNetwork,
  size = 20,
}: {
  socialNetwork: SocialNetwork;
  size?: number;
}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" accessibilityLabel={socialNetwork}>
      {socialNetworkIcons[socialNetwork](Colors[socialNetwork])}
    </Svg>
  );
}
