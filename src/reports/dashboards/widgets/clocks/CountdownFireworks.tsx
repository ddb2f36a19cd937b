import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

interface Burst {
  x: number;
  y: number;
  radius: number;
  color: string;
}

const bursts: Burst[] = [
  { x: 80, y: 90, radius: 62, color: '#EC506E' },
  { x: 215, y: 55, radius: 44, color: '#FFB938' },
  { x: 325, y: 110, radius: 66, color: '#3A86FF' },
  { x: 60, y: 270, radius: 46, color: '#17C4C4' },
  { x: 195, y: 300, radius: 56, color: '#883CD0' },
  { x: 340, y: 285, radius: 50, color: '#3EAC40' },
];

const RAYS = 16;

/** Rays from the centre of a burst, every other one shorter, and the sparks at their ends. */
function getRays({ x, y, radius }: Burst) {
  return Array.from({ length: RAYS }, (_, index) => {
    const angle = (index / RAYS) * 2 * Math.PI;
    const length = index % 2 ? radius * 0.7 : radius;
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
      viewBox="0 0 400 360"
      preserveAspectRatio="xMidYMid slice"
      aria-hidden
    >
      {bursts.map((burst) => {
        const rays = getRays(burst);
        return [
          <Path
            key={burst.color}
            d={rays.map(({ path }) => path).join('')}
            stroke={burst.color}
            strokeWidth={2.5}
            strokeLinecap="round"
            opacity={0.55}
          />,
          ...rays.map(({ spark }, index) => (
            <Circle key={`${burst.color}${index}`} {...spark} r={index % 2 ? 2 : 3} fill={burst.color} />
          )),
        ];
      })}
    </Svg>
  );
}
