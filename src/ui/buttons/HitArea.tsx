import type { PressableProps } from 'react-native';

export type HitAreaProps = { reach: PressableProps['hitSlop'] };

/** Devices let a button reach further than it is drawn by themselves. */
export function HitArea(_props: HitAreaProps) {
  return null;
}
