import { Platform } from 'react-native';

/** The local platform's origin as seen from a device: the Android emulator reaches its host machine at 10.0.2.2. */
export const pageOrigin = Platform.OS === 'android' ? 'http://10.0.2.2:8080' : 'http://localhost:8080';
