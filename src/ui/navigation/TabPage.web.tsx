import { useNavigationState } from '@react-navigation/native';
import type { TabPageProps } from './TabPage';

/**
 * The pages of swipeable tabs lie side by side: without `inert`, the Tab key would lead into a neighbouring one and
 * scroll the open one out of view.
 */
export function TabPage({ children, route }: TabPageProps) {
  const openKey = useNavigationState(({ routes, index }) => routes[index]?.key);
  return (
    <div inert={route.key !== openKey} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
