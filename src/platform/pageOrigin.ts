import { Platform } from 'react-native';

/** Where the local platform answers a device: on the machine that a simulator runs on, as Android's names it. */
export const pageOrigin = Platform.OS === 'android' ? 'http://10.0.2.2:8080' : 'http://localhost:8080';
