import { View } from 'react-native';
import type { InertProps } from './Inert.types';

/** Shows content that cannot be used yet. */
export function Inert({ isInert, style, children }: InertProps) {
  return (
    <div inert={isInert} style={{ display: 'contents' }}>
      <View style={style}>{children}</View>
    </div>
  );
}
