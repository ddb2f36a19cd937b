import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { getStores } from '@/stores/getStores';
import { UnderlinedTabs } from '@/ui/navigation/UnderlinedTabs';
import { centredContent } from '@/ui/theme/Space';

export function HomeTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  const active = state.routes[state.index]!;

  const open = (name: string) => {
    const target = state.routes.find((route) => route.name === name)!.key;
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (name === active.name || event.defaultPrevented) return;
    // Otherwise, the next page shows the search field too, and takes the focus, before it closes the search.
    getStores().solutionListStore.setIsAllSolutionsSearchShow(false);
    navigation.navigate(name);
  };

  return (
    <UnderlinedTabs
      tabs={state.routes.map(({ key, name }) => ({
        key: name,
        title: String(descriptors[key]?.options.tabBarLabel ?? name),
      }))}
      selected={active.name}
      onPress={open}
      maxTabWidth={centredContent.maxWidth / 3}
    />
  );
}
