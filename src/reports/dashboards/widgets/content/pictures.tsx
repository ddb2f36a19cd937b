/*
 * Defines fixed vector illustrations as components without props. The drawing helper wraps a set
 * of shapes in an Svg that takes the size of its parent, so the constants below it supply just a
 * name, the size of their coordinate system and the shapes. Colours are literal and do not follow
 * the theme.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/** A drawing that fills its parent and is cropped, like a photo. */
function drawing(name: string, width: number, height: number, content: ReactNode) {
  // Created when the module loads and not during a render, so React sees the same component type
  // every time and does not remount the picture. With "slice" the larger scale wins: the 1200 by
  // 400 banner in a box of 600 by 400 keeps scale 1 and loses 300 units on the left and on the
  // right.
  function Drawing() {
    return (
      <Svg
        testID={name}
        width="100%"
        height="100%"
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio="xMidYMid slice"
        aria-hidden
      >
        {content}
      </Svg>
    );
  }
  // The inner functions all have the same name, so this one tells the pictures apart in React's
  // developer tools.
  Drawing.displayName = name;
  return Drawing;
}

/** Pale hills, because text on pictures is dark. */
export const DefaultBannerPicture = drawing(
  'default-banner-picture',
  1200,
  400,
  <>
    <Rect width={1200} height={400} fill="#E7F0FE" />
    <Circle cx={930} cy={120} r={56} fill="#FFF2DC" />
    <Path d="M0 270c200-110 380-90 560-20s420 60 640-50v200H0z" fill="#D6E7FB" />
    <Path d="M0 330c260-80 420-30 620 0s400 10 580-50v120H0z" fill="#C6DEF7" />
  </>,
);

/**
 * Width to height, equal to the 480 by 320 of the hero drawing below. A frame of this ratio shows
 * that drawing whole; any other ratio crops it. Keep the two in step.
 */
export const HERO_PICTURE_RATIO = 3 / 2;

/** A sheet with a chart in front of pale hills. */
export const DefaultHeroPicture = drawing(
  'default-hero-picture',
  480,
  320,
  <>
    <Rect width={480} height={320} fill="#E7F0FE" />
    <Path d="M0 240c100-50 190-40 260-10s150 20 220-30v120H0z" fill="#C6DEF7" />
    <Rect x={120} y={60} width={240} height={180} rx={14} fill="#FFFFFF" />
    <Rect x={144} y={84} width={96} height={12} rx={6} fill="#AFCBF3" />
    <Rect x={144} y={106} width={64} height={8} rx={4} fill="#DCE5EB" />
    <Path
      d="M160 210v-36M200 210v-62M240 210v-44M280 210v-78M320 210v-100"
      stroke="#3A86FF"
      strokeWidth={18}
    />
  </>,
);

/** A framed landscape, crossed out. */
export const UnavailablePicture = drawing(
  'unavailable-picture',
  480,
  320,
  <>
    <Rect width={480} height={320} fill="#EDF1F4" />
    <G stroke="#7F8D9C" strokeWidth={7} strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M186 118h108a12 12 0 0 1 12 12v68a12 12 0 0 1-12 12H186a12 12 0 0 1-12-12v-68a12 12 0 0 1 12-12z" />
      <Path d="M178 196l36-34 26 24 18-16 44 38M180 100l120 128" />
      <Circle cx={274} cy={144} r={8} />
    </G>
  </>,
);
