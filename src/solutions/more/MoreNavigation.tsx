import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { MemberDirectoryScreens, MoreOptionsScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { MemberDirectoryNavigator } from '@/ui/registers/workspaceParts';
import { DarkModeScreen } from './DarkModeScreen';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The screens of the "More" tab. */
export function MoreNavigation() {
  const { t } = useTranslation();
  return (
    <Stack.Navigator screenLayout={Page} screenOptions={useGlobalNavigationOptions()}>
      <Stack.Screen
        name={MoreOptionsScreens.darkMode}
        component={DarkModeScreen}
        options={{ title: t('solutions.more.dark-mode.toolbar-title') }}
      />
      <Stack.Screen
        name={MemberDirectoryScreens.memberDirectory}
        component={MemberDirectoryNavigator}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
}
