import type { ComponentType } from 'react';
import { lazyComponent } from '@/ui/feedback/lazyComponent';

type Screens<Name extends string> = Readonly<Record<Name, ComponentType>>;

/**
 * Code splitting: screens that a browser loads in a separate chunk. `load` preloads the chunk; `pick` returns
 * one of its screens for the screen table.
 */
export function lazyScreens<Name extends string>(fetchScreens: () => Promise<Screens<Name>>) {
  let screens: Screens<Name> | undefined;
  const load = async () => (screens = await fetchScreens());
  const pick = (name: Name): ComponentType =>
    lazyComponent(
      async () => (await load())[name],
      () => screens?.[name],
    );
  return { load, pick };
}
