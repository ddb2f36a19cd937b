import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { SSOLoginScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useNativeDefaultOptions } from '@/ui/navigation/screenOptions';
import { LoginForm } from './LoginForm';
import { WorkspaceList } from './WorkspaceList';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The screens for single sign-on. */
export function LoginSSONavigator() {
  const { t } = useTranslation();
  const { getNativeDefaultOptions } = useNativeDefaultOptions();
  return (
    <Stack.Navigator
      screenLayout={Page}
      screenOptions={({ navigation }) =>
        getNativeDefaultOptions({ navigation, extraOptions: { title: t('auth.login-title') } })
      }
    >
      <Stack.Screen name={SSOLoginScreens.login} component={LoginForm} />
      <Stack.Screen name={SSOLoginScreens.workspaces} component={WorkspaceList} />
    </Stack.Navigator>
  );
}
