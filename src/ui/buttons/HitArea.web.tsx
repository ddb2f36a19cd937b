import { View } from 'react-native';
import type { HitAreaProps } from './HitArea';

/** Browsers do not support `hitSlop`: an invisible layer enlarges the button's touch target. */
export function HitArea({ reach }: HitAreaProps) {
  if (!reach) return null;
  const { top, right, bottom, left } =
    typeof reach === 'number' ? { top: reach, right: reach, bottom: reach, left: reach } : reach;
  return (
    <View
      style={{
        position: 'absolute',
        top: -(top ?? 0),
        right: -(right ?? 0),
        bottom: -(bottom ?? 0),
        left: -(left ?? 0),
      }}
    />
  );
}
