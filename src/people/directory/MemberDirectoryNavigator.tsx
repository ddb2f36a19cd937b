import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { MemberDirectoryScreens } from '@/navigation/routes';
import { getGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { useTheme } from '@/ui/theme/useTheme';
import { ManageTeams } from '../teams/ManageTeams';
import { MemberDirectory } from './MemberDirectory';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The directory, and the teams. */
export function MemberDirectoryNavigator() {
  const { t } = useTranslation();
  const { currentTheme: theme } = useTheme();
  const { fontScale } = useWindowDimensions();
  return (
    <Stack.Navigator
      screenOptions={({ navigation }) => getGlobalNavigationOptions({ navigation, theme, fontScale })}
    >
      <Stack.Screen
        name={MemberDirectoryScreens.memberDirectory}
        component={MemberDirectory}
        options={{ title: t('solutions.more.member-directory') }}
      />
      <Stack.Screen
        name={MemberDirectoryScreens.manageTeams}
        component={ManageTeams}
        options={{ title: t('manage-teams.title') }}
      />
    </Stack.Navigator>
  );
}
