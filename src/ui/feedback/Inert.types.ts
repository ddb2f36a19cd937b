import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface InertProps {
  /** Whether its content ignores touches, keyboard and screen readers. */
  isInert: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
