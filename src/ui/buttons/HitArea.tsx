import type { PressableProps } from 'react-native';

export type HitAreaProps = { reach: PressableProps['hitSlop'] };

/** Devices support `hitSlop` natively. */
export function HitArea(_props: HitAreaProps) {
  return null;
}
