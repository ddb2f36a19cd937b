import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useRoute } from '@react-navigation/native';
import { useTranslation } from '@/i18n/useTranslation';
import { backButton } from '@/platform/backButton';
import { useBackPress } from '@/ui/hooks/useBackPress';
import { usePagedTabs } from '@/ui/navigation/usePagedTabs';
import { groundColor } from '@/ui/theme/groundColor';
import { useTheme } from '@/ui/theme/useTheme';
import { SolutionFavorites } from '../lists/SolutionFavorites';
import { SolutionsAll } from '../lists/SolutionsAll';
import { SolutionsRecents } from '../lists/SolutionsRecents';
import { HomeTabBar } from './HomeTabBar';

const HomeTab = {
  all: 'home.tabs.all',
  recents: 'home.tabs.recents',
  favorites: 'home.tabs.favorites',
} as const;

const Tabs = createMaterialTopTabNavigator<Record<string, object | undefined>>();

/** The workspace's solutions. */
export function HomeTabs() {
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  const link = useRoute().params;
  const pagedTabs = usePagedTabs(false, {
    lazy: true,
    swipeEnabled: false,
    title: t('navigation.home'),
    sceneStyle: { backgroundColor: groundColor(currentTheme) },
  });
  useBackPress(backButton.exitApp);

  return (
    <Tabs.Navigator {...pagedTabs} initialRouteName={HomeTab.all} tabBar={HomeTabBar}>
      <Tabs.Screen
        name={HomeTab.all}
        component={SolutionsAll}
        initialParams={link}
        options={{ tabBarLabel: t('account.nav.all-solutions') }}
      />
      <Tabs.Screen
        name={HomeTab.recents}
        component={SolutionsRecents}
        options={{ tabBarLabel: t('account.nav.recent') }}
      />
      <Tabs.Screen
        name={HomeTab.favorites}
        component={SolutionFavorites}
        options={{ tabBarLabel: t('account.nav.favorites') }}
      />
    </Tabs.Navigator>
  );
}
