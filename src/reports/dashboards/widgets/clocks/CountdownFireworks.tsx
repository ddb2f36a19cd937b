/*
 * Draws a still picture of fireworks as one SVG that fills its parent. A fixed list gives the
 * centre, radius and colour of each burst in the units of a 600 by 360 view box. A helper turns a
 * burst into path pieces and end points, and the component joins the pieces into one path and adds
 * a circle at each end point. The picture is scaled until it covers the parent, and what overflows
 * is cut off evenly on both sides.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

interface Burst {
  x: number;
  y: number;
  radius: number;
  color: string;
}

/** The middle of the picture is all that phones show. */
const bursts: Burst[] = [
  { x: 55, y: 75, radius: 48, color: '#3EAC40' },
  { x: 185, y: 90, radius: 60, color: '#EC506E' },
  { x: 312, y: 58, radius: 44, color: '#FFB938' },
  { x: 420, y: 92, radius: 58, color: '#3A86FF' },
  { x: 545, y: 70, radius: 46, color: '#17C4C4' },
  { x: 60, y: 275, radius: 58, color: '#FFB938' },
  { x: 170, y: 285, radius: 46, color: '#17C4C4' },
  { x: 295, y: 292, radius: 56, color: '#883CD0' },
  { x: 425, y: 285, radius: 50, color: '#3EAC40' },
  { x: 540, y: 280, radius: 56, color: '#EC506E' },
];

/**
 * An even number, so that long and short rays still alternate where the last one meets the first.
 */
const RAYS = 16;

/** Rays from the centre of a burst, every other one shorter, and the sparks at their ends. */
function getRays({ x, y, radius }: Burst) {
  return Array.from({ length: RAYS }, (_, index) => {
    // The step is 22.5 degrees. Index 4 gives a right angle, which points down because y grows
    // downwards in SVG.
    const angle = (index / RAYS) * 2 * Math.PI;
    const length = index % 2 ? radius * 0.7 : radius;
    // A share of 0 is the centre and 1 the tip. In a burst of radius 60 an odd ray has length 42:
    // its stroke runs from 12.6 to 34.44 and the spark sits at 42, clear of the stroke.
    const at = (share: number) => [
      x + Math.cos(angle) * length * share,
      y + Math.sin(angle) * length * share,
    ];
    const [spark] = [at(1)];
    return { path: `M${at(0.3).join(' ')}L${at(0.82).join(' ')}`, spark: { cx: spark[0], cy: spark[1] } };
  });
}

/** Fireworks behind a countdown that has reached its date. They do not move. */
export function CountdownFireworks() {
  return (
    <Svg
      testID="countdown-fireworks"
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox="0 0 600 360"
      preserveAspectRatio="xMidYMid slice"
      aria-hidden
    >
      {bursts.map((burst, position) => {
        // The path and its sparks end up in one array, so their keys must differ: "3" for the
        // path, "3/0" and onwards for the circles.
        const rays = getRays(burst);
        return [
          <Path
            key={position}
            d={rays.map(({ path }) => path).join('')}
            stroke={burst.color}
            strokeWidth={2.5}
            strokeLinecap="round"
            opacity={0.55}
          />,
          ...rays.map(({ spark }, index) => (
            <Circle key={`${position}/${index}`} {...spark} r={index % 2 ? 2 : 3} fill={burst.color} />
          )),
        ];
      })}
    </Svg>
  );
}
