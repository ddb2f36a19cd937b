import type { ComponentType } from 'react';

/**
 * The place of a component that belongs to another feature: it is drawn like any component, and the app
 * fills it at start. Draws nothing while it is empty.
 */
export function createRegister<Props extends object = object>(Fallback?: ComponentType<Props>) {
  let Component = Fallback;
  function Registered(props: Props) {
    return Component ? <Component {...props} /> : null;
  }
  return Object.assign(Registered, {
    fill(component: ComponentType<Props>) {
      Component = component;
    },
  });
}
