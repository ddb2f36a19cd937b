import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ForeignPageProps } from './ForeignPage.types';

const SANDBOX = 'allow-scripts allow-forms allow-presentation allow-popups allow-popups-to-escape-sandbox';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loader: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});

function isOutside(uri: string): boolean {
  try {
    return new URL(uri, location.href).origin !== location.origin;
  } catch {
    return false;
  }
}

/** A page in a sandbox may keep its own origin, which its sign-in and storage need, unless it is the app's. */
function getFrame(source: ForeignPageProps['source']) {
  if ('html' in source) {
    // Unlike `srcDoc`, a data URL never has the app's origin, and the frames within it (posts, players) keep theirs.
    const src = `data:text/html;charset=utf-8,${encodeURIComponent(source.html)}`;
    return { src, sandbox: `${SANDBOX} allow-same-origin` };
  }
  return { src: source.uri, sandbox: isOutside(source.uri) ? `${SANDBOX} allow-same-origin` : SANDBOX };
}

export function ForeignPage({ source, title, Loader }: ForeignPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.fill}>
      <iframe
        title={title}
        {...getFrame(source)}
        onLoad={() => setIsLoading(false)}
        allow="encrypted-media; fullscreen; picture-in-picture"
        style={{ border: 0, width: '100%', height: '100%', display: 'block' }}
      />
      {isLoading ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : null}
    </View>
  );
}
