/*
 * Draws two illustrations as inline vectors, so they need no image files. `CrashPicture` has fixed
 * colours and reads no theme, while `NoNetworkPicture` takes its colours from the current one.
 * Both are hidden from screen readers.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

/** The illustration of the error page. */
export function CrashPicture() {
  // The view box has the same size as the picture, so one unit of the shapes is one unit of
  // layout. Changing only `width` or `height` scales the drawing.
  return (
    <Svg width={164} height={139} viewBox="0 0 164 139" aria-hidden>
      <Rect x={14} y={12} width={136} height={104} rx={12} fill="#FFFFFF" />
      <Path d="M14 36h136" stroke="#D9E6FF" strokeWidth={2} />
      <Circle cx={28} cy={24} r={4} fill="#FF8A80" />
      <Circle cx={41} cy={24} r={4} fill="#FFD180" />
      <Circle cx={54} cy={24} r={4} fill="#B9F6CA" />
      <Circle cx={62} cy={68} r={5} fill="#3A5277" />
      <Circle cx={102} cy={68} r={5} fill="#3A5277" />
      <Path d="M64 94c8-9 28-9 36 0" stroke="#3A5277" strokeWidth={5} strokeLinecap="round" fill="none" />
      <Path d="M40 131h84" stroke="#FFFFFF" strokeOpacity={0.35} strokeWidth={8} strokeLinecap="round" />
    </Svg>
  );
}

/** The illustration of the offline page. */
export function NoNetworkPicture() {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const accent = colors.main.primary;
  const waves = isLightTheme ? '#C5D5E4' : '#5A5C60';
  // Later shapes cover earlier ones, so the stroke that crosses out the waves has to stay last. It
  // runs from 46, 34 to 114, 108, as the second pair is relative.
  return (
    <Svg width={160} height={140} viewBox="0 0 160 140" aria-hidden>
      <Circle cx={80} cy={70} r={66} fill={accent} fillOpacity={0.1} />
      <Path
        d="M36 62c25-24 63-24 88 0M52 79c16-15 40-15 56 0M67 95c8-7 18-7 26 0"
        stroke={waves}
        strokeWidth={9}
        strokeLinecap="round"
        fill="none"
      />
      <Circle cx={80} cy={110} r={6} fill={waves} />
      <Path d="M46 34l68 74" stroke={accent} strokeWidth={9} strokeLinecap="round" />
    </Svg>
  );
}
