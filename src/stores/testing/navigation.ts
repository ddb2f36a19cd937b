import { createContext, useContext } from 'react';

// Mocks the navigation library in logic tests, because the library only loads when bundled.

export const NavigationContext = createContext<object | undefined>(undefined);
export const NavigationRouteContext = createContext<object | undefined>(undefined);

export const useNavigation = () => useContext(NavigationContext);
export const useRoute = () => useContext(NavigationRouteContext);

/** Never ready: to test navigation, spy on `navigationRef`. */
export const createNavigationContainerRef = () => ({
  isReady: () => false,
  addListener: () => () => {},
  navigate() {},
  dispatch() {},
  resetRoot() {},
  getCurrentRoute: () => undefined,
  getRootState: () => undefined,
});

export const StackActions = {
  push: (name: string, params?: object) => ({ type: 'PUSH', payload: { name, params } }),
};

export const useIsFocused = () => true;
