/*
 * Registers the signed-in member's profile home and its detail screens in one native stack. The
 * home is declared apart from the rest because it alone hides its header, while the others come
 * from a table of name, component and title key. The table is built when the module loads, before
 * a hook can supply `t`, so its titles are translated only when the navigator renders.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { GeneralScreen, UserProfileScreen } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { AccountInformation } from './AccountInformation';
import { LoginHistory } from './login-history/LoginHistory';
import { PersonalInformation } from './personal-information/PersonalInformation';
import { ManageGeneral } from './preferences/ManageGeneral';
import { ActiveSessions } from './sessions/ActiveSessions';
import { UserProfile } from './UserProfile';
import { ViewPassword } from './ViewPassword';

/**
 * Adds these names to the app's route type by declaration merging, which works because this file
 * is itself a module. `undefined` means that a route takes no parameters.
 */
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

/**
 * The parameter list is loose, so that names taken from the table can be passed in a loop. The
 * compiler therefore checks neither the names nor the parameters of these screens against a fixed
 * list.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/**
 * The order here does not decide which screen opens first: the home is declared before these, and
 * without an initial route name the first screen is used.
 */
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
  return (
    <Stack.Navigator screenLayout={Page} screenOptions={useGlobalNavigationOptions()}>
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
