/*
 * Provides the small sun and moon that stand beside a city's time. Both icons pass their shapes to
 * a shared SVG frame, which sets the size and hides them from screen readers.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';

/**
 * The view box has its own fixed 28 by 28 units, so another size here scales the drawings without
 * changing their paths.
 */
export const ICON_SIZE = 28;

function Picture({ children }: { children: ReactNode }) {
  return (
    <Svg width={ICON_SIZE} height={ICON_SIZE} viewBox="0 0 28 28" aria-hidden>
      {children}
    </Svg>
  );
}

export function DayIcon() {
  return (
    <Picture>
      <Circle cx={14} cy={14} r={5.5} fill="#FFB938" />
      <Path
        d="M14 3v2.5M14 22.5V25M3 14h2.5M22.5 14H25M6.2 6.2L8 8M20 20l1.8 1.8M21.8 6.2L20 8M8 20l-1.8 1.8"
        stroke="#FFB938"
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Picture>
  );
}

export function NightIcon() {
  return (
    <Picture>
      <Path d="M22 17A9.2 9.2 0 0 1 11.3 5.2 9.2 9.2 0 1 0 22 17z" fill="#673DB6" />
      <Path d="M19 5l.8 2.2L22 8l-2.2.8L19 11l-.8-2.2L16 8l2.2-.8z" fill="#FFB938" />
    </Picture>
  );
}
