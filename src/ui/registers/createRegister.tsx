import { type ComponentType, useSyncExternalStore } from 'react';

/**
 * A slot for a component of another feature: it renders like any component, and the app registers the implementation at
 * startup, in a browser a little later. Renders nothing until then.
 */
export function createRegister<Props extends object = object>() {
  let Component: ComponentType<Props> | undefined;
  const renewals = new Set<() => void>();
  const subscribe = (renew: () => void) => {
    renewals.add(renew);
    return () => renewals.delete(renew);
  };
  const read = () => Component;
  function Registered(props: Props) {
    const Filled = useSyncExternalStore(subscribe, read, read);
    return Filled ? <Filled {...props} /> : null;
  }
  return Object.assign(Registered, {
    fill(component: ComponentType<Props>) {
      Component = component;
      for (const renew of renewals) renew();
    },
  });
}
