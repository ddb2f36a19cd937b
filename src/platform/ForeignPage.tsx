import { useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { ErrorReportingService } from './ErrorReportingService';
import type { ForeignPageProps } from './ForeignPage.types';
import { isOpenableLink } from './isOpenableLink';
import { openUrl } from './openUrl';
import { settings } from './settings';
import { useRestartedPage } from './useRestartedPage';

/** How long after a touch a page may open another app, in milliseconds. */
const LINK_TIME = 1000;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Android renders nothing when a fully opaque web view is inside an animated view.
  view: { backgroundColor: 'transparent', opacity: Platform.OS === 'android' ? 0.99 : 1 },
  loader: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});

/** Released Android apps load no unencrypted pages, and nearly all sites have encrypted ones too. */
function getAddress(uri: string): string {
  return Platform.OS === 'android' && !__DEV__ ? uri.replace(/^http:/i, 'https:') : uri;
}

function follow(url: string) {
  if (isOpenableLink(url)) openUrl(url).catch((error) => void ErrorReportingService.captureException(error));
}

/**
 * A page of a web site, or HTML written by a member. It has no access to the app. Links to other pages open in its
 * place; links to new windows, mail and phone numbers outside of the app, but only when the member touches them.
 */
export function ForeignPage({ source, title, injectedScript, Loader }: ForeignPageProps) {
  const touchedAt = useRef(0);
  const { run, handlers } = useRestartedPage();
  return (
    <View
      accessibilityLabel={title}
      style={styles.fill}
      onTouchStart={() => {
        touchedAt.current = Date.now();
      }}
    >
      <WebView
        key={run}
        {...handlers}
        source={
          'uri' in source
            ? // Video players refuse pages that do not say where they are embedded.
              { uri: getAddress(source.uri), headers: { Referer: settings.siteURL } }
            : source
        }
        // For URLs that are not on this list, the library itself opens other apps, without a touch.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          if (/^(https?|about|data|blob):/i.test(url)) return true;
          if (Date.now() - touchedAt.current < LINK_TIME) follow(url);
          return false;
        }}
        onOpenWindow={({ nativeEvent }) => follow(nativeEvent.targetUrl)}
        injectedJavaScript={injectedScript}
        startInLoadingState
        renderLoading={() => (
          <View style={styles.loader}>
            <Loader />
          </View>
        )}
        cacheEnabled={false}
        mixedContentMode="always"
        mediaCapturePermissionGrantType="deny"
        nestedScrollEnabled
        bounces={false}
        allowsFullscreenVideo
        style={styles.view}
      />
    </View>
  );
}
