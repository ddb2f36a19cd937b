/*
 * Draws a fixed picture in a 140x140 view box: a pale accent disc, two dots, a sheet of paper with
 * text lines, and a badge that carries one white symbol. The caller picks the symbol by its key in
 * the path table, and the theme gives the colours, so the picture follows light and dark mode.
 * Changing the size scales the whole picture, strokes included.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useTheme } from '../theme/useTheme';

/** The symbol on each illustration's badge, in a 24x24 view box. */
const signs = {
  search: 'M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13zM15.3 15.3L20 20',
  bell: 'M6 16.5V11a6 6 0 0 1 12 0v5.5l1.5 1.5h-15zM10 21h4',
  star: 'M12 3l2.8 5.7 6.2.9-4.5 4.4 1.1 6.2L12 17.3l-5.6 2.9 1.1-6.2L3 9.6l6.2-.9z',
  check: 'M5 12.5l4.5 4.5L19 7.5',
  template: 'M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z',
  people: 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20a7.5 7.5 0 0 1 15 0',
  comment: 'M4 5h16v11h-8.5L7 20v-4H4zM8 9h8M8 12h5',
  table: 'M4 5h16v14H4zM4 10h16M10 10v9',
  chart: 'M5 20V11M12 20V4M19 20v-6',
} as const;

/**
 * Derived from the table, so a new path there is at once a valid sign, and a misspelt name fails
 * type checking.
 */
export type IllustrationSign = keyof typeof signs;

type Props = { sign: IllustrationSign; size?: number };

/** The illustration of empty states and onboarding: a sheet of paper with a badge for the topic. */
export function Illustration({ sign, size = 140 }: Props) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  // Also the colour of the ring around the badge, which makes the badge look cut out of the sheet.
  const paper = isLightTheme ? colors.main.light : colors.container.item;
  const line = isLightTheme ? '#DCE5EB' : '#5A5C60';
  const accent = colors.main.primary;
  // The 24-unit symbol is scaled by 0.96 to about 23 units; moved by 86.5, its middle lands at
  // 86.5 + 11.52, about 98, the centre of the badge.
  return (
    <Svg width={size} height={size} viewBox="0 0 140 140" aria-hidden>
      <Circle cx={70} cy={70} r={64} fill={accent} fillOpacity={0.1} />
      <Circle cx={20} cy={34} r={4} fill={accent} fillOpacity={0.35} />
      <Circle cx={122} cy={42} r={6} fill="#FFB938" fillOpacity={0.7} />
      <Rect x={40} y={28} width={62} height={80} rx={9} fill={paper} stroke={line} strokeWidth={2} />
      <Rect x={50} y={41} width={26} height={6} rx={3} fill={accent} fillOpacity={0.55} />
      <Path d="M53 60h36M53 72h36M53 84h20" stroke={line} strokeWidth={5} strokeLinecap="round" />
      <Circle cx={98} cy={98} r={22} fill={accent} stroke={paper} strokeWidth={4} />
      <G transform="translate(86.5 86.5) scale(0.96)">
        <Path
          d={signs[sign]}
          stroke="#FFFFFF"
          strokeWidth={2.2}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </G>
    </Svg>
  );
}
