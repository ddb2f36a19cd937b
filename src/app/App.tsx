import { NavigationContainer } from '@react-navigation/native';
import { Dimensions, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LinkListener } from '@/auth/start/LinkListener';
import { WebSocketWrapper } from '@/live/WebSocketWrapper';
import { navigationRef } from '@/navigation/navigationRef';
import { configCat } from '@/platform/configCat';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import { errorReports } from '@/platform/errorReports';
import { GestureRoot } from '@/platform/GestureRoot';
import { KeyboardRoot } from '@/platform/KeyboardRoot';
import { FlagProvider } from '@/platform/useFeatureFlag';
import { stores } from '@/stores/stores';
import { StoresProvider } from '@/stores/storesContext';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { AppNavigator } from './AppNavigator';
import { ErrorPage } from './ErrorPage';
import { GalleryPage } from './GalleryPage';
import { getPageTitle } from './getPageTitle';
import { Interceptor } from './Interceptor';
import { NetworkListener } from './NetworkListener';
import { startUp } from './startUp';
import { SystemDialogs, ThemedActionSheets } from './SystemDialogs';
import { useAppUpdate } from './useAppUpdate';
import { usePushNotifications } from './usePushNotifications';

startUp();

const noteFlag = (key: string, value: unknown) => configCat.setValue(key, value);

/** Browsers measure the safe area only after a first render, and keep the page clear of notches themselves. */
const windowMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Every screen relies on all of these providers, in this order. */
export const App = errorReports.wrap(function App() {
  useAppUpdate();
  usePushNotifications();

  return (
    <GestureRoot style={styles.container}>
      <KeyboardRoot>
        <FlagProvider onFlagEvaluated={noteFlag}>
          <ThemeProvider>
            <ErrorBoundary Fallback={ErrorPage}>
              <NavigationContainer ref={navigationRef} documentTitle={{ formatter: getPageTitle }}>
                <NetworkListener>
                  <SafeAreaProvider initialMetrics={windowMetrics}>
                    <StoresProvider value={stores}>
                      <WebSocketWrapper />
                      <Interceptor>
                        <ThemedActionSheets>
                          <LoadingIndicator>
                            <GalleryPage>
                              <AppNavigator />
                              <LinkListener />
                            </GalleryPage>
                          </LoadingIndicator>
                        </ThemedActionSheets>
                      </Interceptor>
                    </StoresProvider>
                  </SafeAreaProvider>
                </NetworkListener>
              </NavigationContainer>
            </ErrorBoundary>
            <SystemDialogs />
          </ThemeProvider>
        </FlagProvider>
      </KeyboardRoot>
    </GestureRoot>
  );
});

const styles = StyleSheet.create({ container: { flex: 1 } });
