import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { SignUpNavigationScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useNativeDefaultOptions } from '@/ui/navigation/screenOptions';
import { CheckCode } from './CheckCode';
import { CreateAccount } from './CreateAccount';
import { PrimaryInterests } from './PrimaryInterests';
import { SetupAccount } from './SetupAccount';
import { SignUp } from './SignUp';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The screens from the e-mail address to the first workspace. */
export function SignUpNavigation() {
  const { t } = useTranslation();
  const { getNativeDefaultOptions } = useNativeDefaultOptions();
  return (
    <Stack.Navigator
      screenLayout={Page}
      screenOptions={({ navigation }) =>
        getNativeDefaultOptions({ navigation, extraOptions: { title: t('auth.sign-up') } })
      }
    >
      <Stack.Screen name={SignUpNavigationScreens.signUpHome} component={SignUp} />
      <Stack.Screen name={SignUpNavigationScreens.checkCode} component={CheckCode} />
      <Stack.Screen name={SignUpNavigationScreens.setupAccount} component={SetupAccount} />
      <Stack.Screen name={SignUpNavigationScreens.createAccount} component={CreateAccount} />
      <Stack.Screen name={SignUpNavigationScreens.primaryInterests} component={PrimaryInterests} />
    </Stack.Navigator>
  );
}
