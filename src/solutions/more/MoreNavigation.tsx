import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { MemberDirectoryScreens, MoreOptionsScreens } from '@/navigation/routes';
import { getGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { MemberDirectoryNavigator } from '@/ui/registers/workspaceParts';
import { useTheme } from '@/ui/theme/useTheme';
import { DarkModeScreen } from './DarkModeScreen';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The screens of the "More" tab. */
export function MoreNavigation() {
  const { t } = useTranslation();
  const { currentTheme: theme } = useTheme();
  const { fontScale } = useWindowDimensions();
  return (
    <Stack.Navigator
      screenOptions={({ navigation }) => getGlobalNavigationOptions({ navigation, theme, fontScale })}
    >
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
