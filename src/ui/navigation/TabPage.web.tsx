import { useIsFocused } from '@react-navigation/native';
import type { TabPageProps } from './TabPage';

/**
 * The pages of swipeable tabs lie side by side: without `inert`, the Tab key would lead into a neighbouring one and
 * scroll the open one out of view.
 */
export function TabPage({ children }: TabPageProps) {
  return (
    <div inert={!useIsFocused()} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
