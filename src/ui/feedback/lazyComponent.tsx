import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from './LoadFailure';
import { SimpleLoader } from './SimpleLoader';

const styles = StyleSheet.create({ failure: { flex: 1, justifyContent: 'center' } });

/**
 * Code splitting: a component that a browser loads in a separate chunk when it is first rendered.
 *
 * @param getPreloaded returns the component if its chunk has been loaded already
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  getPreloaded?: () => ComponentType<Props> | undefined,
): ComponentType<Props> {
  let Loaded: ComponentType<Props> | undefined;
  return function LazyComponent(props: Props) {
    const [Component, setComponent] = useState(() => Loaded ?? getPreloaded?.());
    const [hasFailed, setHasFailed] = useState(false);
    const fetch = useCallback(() => {
      setHasFailed(false);
      load().then(
        (loaded) => {
          Loaded = loaded;
          setComponent(() => loaded);
        },
        () => setHasFailed(true),
      );
    }, []);
    useEffect(() => {
      if (!Component) fetch();
    }, [Component, fetch]);

    if (Component) return <Component {...props} />;
    if (!hasFailed) return <SimpleLoader />;
    return (
      <View style={styles.failure}>
        <LoadFailure onRetry={fetch} />
      </View>
    );
  };
}
