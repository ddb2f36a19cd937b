import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { startBrowserHistory } from '@/navigation/browserHistory';
import { GeneralScreen, SolutionScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { PageFocus, type PageFocusProps } from '@/ui/navigation/PageFocus';
import {
  ANDROID_ANIMATION_NONE,
  defaultStackHeader,
  defineFormSheetOptions,
  useNativeDefaultOptions,
} from '@/ui/navigation/screenOptions';
import { SheetScreenLayout } from '@/ui/navigation/SheetScreenLayout';
import { useTheme } from '@/ui/theme/useTheme';
import { account, preloadLaterScreens, workspace } from './laterScreens';
import { fullScreens, type Screen, sheetScreens, transparentScreens } from './screens';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

const CheckMFA = account.pick('CheckMFA');
const SolutionTemplateList = workspace.pick('SolutionTemplateList');

/** The root navigator: every screen, full-screen modal and sheet of the app. */
export function AppNavigator() {
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  const { getNativeDefaultOptions } = useNativeDefaultOptions();
  const background = { backgroundColor: currentTheme.colors.materialColorPalette.colorBackground };
  useEffect(startBrowserHistory, []);
  useEffect(preloadLaterScreens, []);

  return (
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: background }}>
      <Stack.Group screenLayout={renderPage}>{fullScreens.map(renderScreen)}</Stack.Group>
      <Stack.Screen
        name={GeneralScreen.checkMFA}
        component={CheckMFA}
        layout={Page}
        options={({ navigation }) =>
          getNativeDefaultOptions({ navigation, extraOptions: { title: t('common.verification') } })
        }
      />
      <Stack.Screen
        name={SolutionScreens.solutionTemplate}
        component={SolutionTemplateList}
        layout={Page}
        options={{
          ...defaultStackHeader({ theme: currentTheme }),
          title: t('solutions-add.template-list-title'),
        }}
      />
      <Stack.Group
        screenOptions={{
          presentation: 'transparentModal',
          animation: 'none',
          contentStyle: { backgroundColor: 'transparent' },
        }}
      >
        {transparentScreens.map(renderScreen)}
      </Stack.Group>
      <Stack.Group screenOptions={defineFormSheetOptions({ currentTheme })} screenLayout={SheetScreenLayout}>
        {sheetScreens.map(renderScreen)}
      </Stack.Group>
    </Stack.Navigator>
  );
}

/** Not a component: the navigation calls it as a function, where hooks would belong to the navigator. */
const renderPage = ({ children, options }: PageFocusProps) => (
  <PageFocus options={options}>{children}</PageFocus>
);

function renderScreen({ name, component, options, androidWithoutAnimation }: Screen) {
  return (
    <Stack.Screen
      key={name}
      name={name}
      component={component}
      options={androidWithoutAnimation ? { ...options, ...ANDROID_ANIMATION_NONE } : options}
    />
  );
}
