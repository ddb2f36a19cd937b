import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { GeneralScreen, UserProfileScreen } from '@/navigation/routes';
import { getGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { useTheme } from '@/ui/theme/useTheme';
import { AccountInformation } from './AccountInformation';
import { LoginHistory } from './login-history/LoginHistory';
import { PersonalInformation } from './personal-information/PersonalInformation';
import { ManageGeneral } from './preferences/ManageGeneral';
import { ActiveSessions } from './sessions/ActiveSessions';
import { UserProfile } from './UserProfile';
import { ViewPassword } from './ViewPassword';

declare module '@/navigation/RouteParams' {
  interface NestedRouteParams {
    UserProfileHome: undefined;
    Manage: undefined;
    personalTab: undefined;
    AccountInformation: undefined;
    userPassword: undefined;
    activeSessionsNavigator: undefined;
    loginHistoryNavigator: undefined;
  }
}

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const screens = [
  {
    name: UserProfileScreen.personalTab,
    component: PersonalInformation,
    title: 'personal-information.header.edit-title',
  },
  { name: GeneralScreen.manage, component: ManageGeneral, title: 'manage.general.title' },
  { name: UserProfileScreen.userPassword, component: ViewPassword, title: 'user-password.password' },
  {
    name: UserProfileScreen.loginHistoryNavigator,
    component: LoginHistory,
    title: 'user-profile.items.login-history',
  },
  {
    name: UserProfileScreen.activeSessionsNavigator,
    component: ActiveSessions,
    title: 'user-profile.active-sessions.active-sessions',
  },
  {
    name: UserProfileScreen.accountInformation,
    component: AccountInformation,
    title: 'user-profile.account-info.title',
  },
];

/** The signed-in member's own profile and its screens. */
export function UserStackNavigator() {
  const { t } = useTranslation();
  const { currentTheme: theme } = useTheme();
  const { fontScale } = useWindowDimensions();
  return (
    <Stack.Navigator
      screenOptions={({ navigation }) => getGlobalNavigationOptions({ navigation, theme, fontScale })}
    >
      <Stack.Screen
        name={UserProfileScreen.userProfileHome}
        component={UserProfile}
        options={{ headerShown: false }}
      />
      {screens.map(({ name, component, title }) => (
        <Stack.Screen key={name} name={name} component={component} options={{ title: t(title) }} />
      ))}
    </Stack.Navigator>
  );
}
