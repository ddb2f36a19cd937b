import { type ComponentType, lazy, Suspense, useState } from 'react';
import { SimpleLoader } from '@/ui/SimpleLoader';

type Screens<Name extends string> = Readonly<Record<Name, ComponentType>>;

/**
 * Screens that a browser loads apart from the first ones. `load` fetches them ahead of their use; `pick` gives
 * one of them to the table of screens.
 */
export function lazyScreens<Name extends string>(fetchScreens: () => Promise<Screens<Name>>) {
  let screens: Screens<Name> | undefined;
  const load = async () => (screens = await fetchScreens());

  function pick(name: Name): ComponentType {
    const Later = lazy(async (): Promise<{ default: ComponentType }> => ({ default: (await load())[name] }));
    return function LazyScreen() {
      // What is there already shows at once. The choice holds, or the screen would lose its state.
      const [Screen] = useState((): ComponentType => screens?.[name] ?? Later);
      return (
        <Suspense fallback={<SimpleLoader />}>
          <Screen />
        </Suspense>
      );
    };
  }
  return { load, pick };
}
