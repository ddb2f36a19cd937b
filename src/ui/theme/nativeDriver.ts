import { Platform } from 'react-native';

/** Animations run beside the app's code where the system offers it. */
export const useNativeDriver = Platform.OS !== 'web';
