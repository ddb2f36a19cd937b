import { createContext, useContext } from 'react';

// A window without bars for logic tests: the library only loads when bundled.

export const SafeAreaInsetsContext = createContext({ top: 0, right: 0, bottom: 0, left: 0 });

export const useSafeAreaInsets = () => useContext(SafeAreaInsetsContext);
