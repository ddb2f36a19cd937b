/*
 * Registers the four steps of answering an invitation as one native stack: the profile form, the
 * authentication method, the acceptance, and the page for an invitation that no longer works. The
 * params of the route holding this stack go to the first screen, which reads its invitation from
 * them and passes token and invite on. All headers start from the shared options with an empty
 * title, and a screen's own options override these.
 */
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { InviteNavigationScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useNativeDefaultOptions } from '@/ui/navigation/screenOptions';
import { useTheme } from '@/ui/theme/useTheme';
import { HeaderButton } from '../forms/HeaderButton';
import { AcceptInvite } from './AcceptInvite';
import { AuthMethod } from './AuthMethod';
import { leaveInvitation } from './leaveInvitation';
import { NoLongerValidScreen } from './NoLongerValidScreen';
import { PrepareAccount } from './PrepareAccount';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const noButton = () => null;

/** The screens from an invitation link to the workspace. */
export function InviteNavigation() {
  const { t } = useTranslation();
  const { link } = useTheme().currentTheme.accents;
  const { getNativeDefaultOptions } = useNativeDefaultOptions();
  // With the back button removed, Cancel is the header's way out of these steps, and it leaves the
  // whole invitation instead of popping one screen.
  const withCancel = {
    headerLeft: noButton,
    headerRight: () => (
      <HeaderButton testID="left-button" title={t('common.cancel')} color={link} onPress={leaveInvitation} />
    ),
  };
  // useRoute below is called while this component renders, so it yields the route that holds the
  // navigator, not one of the navigator's screens.
  return (
    <Stack.Navigator
      screenLayout={Page}
      screenOptions={({ navigation }) => getNativeDefaultOptions({ navigation, extraOptions: { title: '' } })}
    >
      <Stack.Screen
        name={InviteNavigationScreens.prepareAccount}
        component={PrepareAccount}
        initialParams={useRoute().params}
        options={withCancel}
      />
      <Stack.Screen
        name={InviteNavigationScreens.authMethod}
        component={AuthMethod}
        options={{ title: t('sign-up.invite.auth-method') }}
      />
      <Stack.Screen
        name={InviteNavigationScreens.inviteAccept}
        component={AcceptInvite}
        options={withCancel}
      />
      <Stack.Screen
        name={InviteNavigationScreens.noValidInvite}
        component={NoLongerValidScreen}
        options={{ headerLeft: noButton }}
      />
    </Stack.Navigator>
  );
}
