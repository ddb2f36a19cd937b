/*
 * Draws small vector pictures in code, without image files. The three components are independent
 * of each other and hidden from screen readers. The map and the linked record follow the current
 * theme, while the sample files have fixed colors.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** Streets around a marker. */
export function AddressMap() {
  // The map takes the full width at a fixed height of 120. `slice` scales it until the box is
  // covered and crops the rest, so it is never distorted: a box 600 wide shows it at twice its
  // size and only the middle half of its height.
  const { colors, isLightTheme } = useTheme().currentTheme;
  const ground = isLightTheme ? '#E3ECD8' : '#33402F';
  const street = isLightTheme ? '#FFFFFF' : '#5B6258';
  return (
    <Svg
      testID="address-map"
      width="100%"
      height={120}
      viewBox="0 0 300 120"
      preserveAspectRatio="xMidYMid slice"
      aria-hidden
    >
      <Rect width={300} height={120} fill={ground} />
      <Path
        d="M0 84 110 70l190 22M70 0l24 120M190 0l-14 120M0 30l300-14"
        stroke={street}
        strokeWidth={9}
        fill="none"
      />
      <Path
        d="M140 26a17 17 0 0 1 17 17c0 12-17 29-17 29s-17-17-17-29a17 17 0 0 1 17-17z"
        fill={colors.main.error}
      />
      <Circle cx={140} cy={43} r={6} fill={colors.main.light} />
    </Svg>
  );
}

/**
 * Each `sign` is a path in the 28 by 32 units of the sheet that it is drawn on. The color is also
 * the React key, so no two entries may share one.
 */
const files = [
  { color: '#3A86FF', sign: 'M9 15h10M9 19h10M9 23h6' },
  { color: '#3EAC40', sign: 'm8 23 5-6 3 3 2-2 3 5z' },
  { color: '#FF5757', sign: 'M10 15v9m0-9h4a2 2 0 0 1 0 4h-4' },
];

/** A text, a picture and a document. */
export function SampleFiles() {
  return files.map(({ color, sign }) => (
    <Svg key={color} width={24} height={28} viewBox="0 0 28 32" aria-hidden>
      <Path d="M4 1h14l8 8v20a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2z" fill={color} />
      <Path d={sign} stroke="#FFFFFF" strokeWidth={2} fill="none" strokeLinejoin="round" />
    </Svg>
  ));
}

/** What a linked record shows in a format: its title alone, or with more and more of its fields. */
export function LinkedRecordPicture({ format }: { format: string }) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const card = isLightTheme ? colors.main.light : colors.container.fieldTag;
  const line = colors.icon.lightGrey;
  // Rows below the title, each adding 12 to the height: `expanded` has 3 and is 24 + 36 = 60 high,
  // with rows at 24, 36 and 48. An unlisted format gets no rows and looks like `compact`.
  const rows = { compact: 0, simplified: 1, expanded: 3 }[format] ?? 0;
  return (
    <Svg width={200} height={24 + rows * 12} viewBox={`0 0 200 ${24 + rows * 12}`} aria-hidden>
      <Rect width={200} height={24 + rows * 12} rx={6} fill={card} />
      <Circle cx={14} cy={12} r={5} fill={colors.main.primary} />
      <Rect x={26} y={8} width={110} height={8} rx={4} fill={line} />
      {Array.from({ length: rows }, (_, row) => (
        <Rect
          key={row}
          x={26}
          y={24 + row * 12}
          width={row % 2 ? 70 : 90}
          height={5}
          rx={2.5}
          fill={line}
          opacity={0.5}
        />
      ))}
    </Svg>
  );
}
