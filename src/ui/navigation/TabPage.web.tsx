import { useNavigationState, useRoute } from '@react-navigation/native';
import type { TabPageProps } from './TabPage';

/**
 * The pages of swipeable tabs lie side by side: without `inert`, the Tab key would lead into a neighbouring one and
 * scroll the open one out of view. The open one stays as it is below a sheet, which gives the focus back when it closes.
 */
export function TabPage({ children }: TabPageProps) {
  const { key } = useRoute();
  const isOpen = useNavigationState(({ index, routes }) => routes[index]?.key === key);
  return (
    <div inert={!isOpen} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
