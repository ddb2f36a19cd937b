import { Platform } from 'react-native';

/** Runs animations off the JavaScript thread where supported. */
export const useNativeDriver = Platform.OS !== 'web';
