/*
 * Draws an eye in which both the colour and the slash depend on isOpen: the theme's primary colour
 * without a slash, or grey with one.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { useTheme } from '../theme/useTheme';

/** Shows whether a password is visible or hidden. */
export function EyeIcon({ isOpen }: { isOpen: boolean }) {
  const { colors } = useTheme().currentTheme;
  // The grey is a fixed colour and does not come from the current theme, unlike the primary one.
  const color = isOpen ? colors.main.primary : Colors.placeholderGrayDefault;
  return (
    <Svg width={22} height={15} viewBox="0 0 22 15" aria-hidden>
      <Path
        d="M1 7.5C3 3.6 6.7 1.2 11 1.2s8 2.4 10 6.3c-2 3.9-5.7 6.3-10 6.3S3 11.4 1 7.5z"
        stroke={color}
        strokeWidth={1.7}
        strokeLinejoin="round"
        fill="none"
      />
      <Circle cx={11} cy={7.5} r={3} fill={color} />
      {isOpen ? null : <Path d="M4.5 14L17.5 1" stroke={color} strokeWidth={1.7} strokeLinecap="round" />}
    </Svg>
  );
}
