import { createContext, useContext } from 'react';

// Takes the place of the navigation library in the logic tests: the library itself loads only in a bundle.

export const NavigationContext = createContext<object | undefined>(undefined);
export const NavigationRouteContext = createContext<object | undefined>(undefined);

export const useNavigation = () => useContext(NavigationContext);
export const useRoute = () => useContext(NavigationRouteContext);

/** Not ready: a test that asks where the app goes spies on `navigationRef`. */
export const createNavigationContainerRef = () => ({
  isReady: () => false,
  navigate() {},
  dispatch() {},
  resetRoot() {},
  getRootState: () => undefined,
});

export const StackActions = {
  push: (name: string, params?: object) => ({ type: 'PUSH', payload: { name, params } }),
};
