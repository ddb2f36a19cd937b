import { NavigationContainer } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LinkListener } from '@/auth/start/LinkListener';
import { WebSocketWrapper } from '@/live/WebSocketWrapper';
import { navigationRef } from '@/navigation/navigationRef';
import { configCat } from '@/platform/configCat';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import { errorReports } from '@/platform/errorReports';
import { GestureRoot } from '@/platform/GestureRoot';
import { FlagProvider } from '@/platform/useFeatureFlag';
import { stores } from '@/stores/stores';
import { StoresProvider } from '@/stores/storesContext';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { AppNavigator } from './AppNavigator';
import { ErrorPage } from './ErrorPage';
import { GalleryPage } from './GalleryPage';
import { Interceptor } from './Interceptor';
import { NetworkListener } from './NetworkListener';
import { startUp } from './startUp';
import { SystemDialogs, ThemedActionSheets } from './SystemDialogs';
import { useAppUpdate } from './useAppUpdate';
import { usePushNotifications } from './usePushNotifications';

startUp();

const noteFlag = (key: string, value: unknown) => configCat.setValue(key, value);

/** Every screen relies on all of these providers, in this order. */
export const App = errorReports.wrap(function App() {
  useAppUpdate();
  usePushNotifications();

  return (
    <GestureRoot style={styles.container}>
      <FlagProvider onFlagEvaluated={noteFlag}>
        <ThemeProvider>
          <ErrorBoundary Fallback={ErrorPage}>
            <NavigationContainer ref={navigationRef} documentTitle={{ formatter: () => 'KavroPlenx' }}>
              <NetworkListener>
                <SafeAreaProvider initialMetrics={initialWindowMetrics}>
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
    </GestureRoot>
  );
});

const styles = StyleSheet.create({ container: { flex: 1 } });
