/*
 * Registers the six password screens in one native stack: the request for a link, its
 * confirmation, the page for a dead link, the success page and the two forms that set a password.
 * Each is opened by its name from PasswordResetScreens. Headers start from the shared options with
 * an empty title; the message pages hide theirs, and the forms set a title.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { PasswordResetScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useNativeDefaultOptions } from '@/ui/navigation/screenOptions';
import { useTheme } from '@/ui/theme/useTheme';
import { ChangePassword } from './ChangePassword';
import { CheckEmail } from './CheckEmail';
import { ForgotPassword } from './ForgotPassword';
import { InvalidRestoreLink } from './InvalidRestoreLink';
import { ResetPassword } from './ResetPassword';
import { SuccessReset } from './SuccessReset';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/**
 * For pages that bring their own button: a header could offer a back button that bypasses their
 * handling of the back press, such as exitApp in InvalidRestoreLink.
 */
const withoutHeader = { headerShown: false };

/** The screens for changing and resetting the password. */
export function PasswordResetNavigation() {
  const { t } = useTranslation();
  const { colors, text } = useTheme().currentTheme;
  const { getNativeDefaultOptions } = useNativeDefaultOptions();
  const { primary, light } = colors.main;
  // ResetPassword and ChangePassword add their header buttons later with setOptions, which is
  // merged over the options given here. The light title of changePassword matches the light
  // buttons that the screen sets on the primary background.
  return (
    <Stack.Navigator
      screenLayout={Page}
      screenOptions={({ navigation }) => getNativeDefaultOptions({ navigation, extraOptions: { title: '' } })}
    >
      <Stack.Screen
        name={PasswordResetScreens.forgotPassword}
        component={ForgotPassword}
        options={{ title: t('user-password.forgot-password') }}
      />
      <Stack.Screen name={PasswordResetScreens.checkEmail} component={CheckEmail} options={withoutHeader} />
      <Stack.Screen
        name={PasswordResetScreens.invalidRestoreLink}
        component={InvalidRestoreLink}
        options={withoutHeader}
      />
      <Stack.Screen
        name={PasswordResetScreens.successReset}
        component={SuccessReset}
        options={withoutHeader}
      />
      <Stack.Screen
        name={PasswordResetScreens.resetPassword}
        component={ResetPassword}
        options={{ title: t('user-password.reset-password.header') }}
      />
      <Stack.Screen
        name={PasswordResetScreens.changePassword}
        component={ChangePassword}
        options={{
          title: t('user-password.change-password'),
          headerStyle: { backgroundColor: primary },
          headerTitleStyle: { color: light, fontFamily: text.family.medium },
        }}
      />
    </Stack.Navigator>
  );
}
