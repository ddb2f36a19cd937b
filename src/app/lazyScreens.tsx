import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';

const styles = StyleSheet.create({ failure: { flex: 1, justifyContent: 'center' } });

type Screens<Name extends string> = Readonly<Record<Name, ComponentType>>;

/**
 * Code splitting: screens that a browser loads in a separate chunk. `load` preloads the chunk; `pick` returns
 * one of its screens for the screen table.
 */
export function lazyScreens<Name extends string>(fetchScreens: () => Promise<Screens<Name>>) {
  let screens: Screens<Name> | undefined;
  const load = async () => (screens = await fetchScreens());

  function pick(name: Name): ComponentType {
    return function LazyScreen() {
      // Render immediately if the chunk has already loaded.
      const [Screen, setScreen] = useState<ComponentType | undefined>(() => screens?.[name]);
      const [hasFailed, setHasFailed] = useState(false);
      const fetch = useCallback(() => {
        setHasFailed(false);
        load().then(
          (fetched) => setScreen(() => fetched[name]),
          () => setHasFailed(true),
        );
      }, []);
      useEffect(() => {
        if (!Screen) fetch();
      }, [Screen, fetch]);

      if (Screen) return <Screen />;
      if (!hasFailed) return <SimpleLoader />;
      return (
        <View style={styles.failure}>
          <LoadFailure onRetry={fetch} />
        </View>
      );
    };
  }
  return { load, pick };
}
