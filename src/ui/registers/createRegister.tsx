import type { ComponentType } from 'react';

/**
 * A slot for a component of another feature: it renders like any component, and the app registers the
 * implementation at startup. Renders nothing until then.
 */
export function createRegister<Props extends object = object>() {
  let Component: ComponentType<Props> | undefined;
  function Registered(props: Props) {
    return Component ? <Component {...props} /> : null;
  }
  return Object.assign(Registered, {
    fill(component: ComponentType<Props>) {
      Component = component;
    },
  });
}
