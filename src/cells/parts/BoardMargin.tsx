import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIsOnBoard } from './useIsOnBoard';

/** Board cards show the field's name above the value: some values need a margin below it. */
export const BoardMargin = observer(function BoardMargin({
  height = 4,
  children,
}: {
  height?: number;
  children: ReactNode;
}) {
  if (!useIsOnBoard()) return children;
  return <View style={{ marginTop: height }}>{children}</View>;
});
