import { Platform } from 'react-native';

/** The Android emulator reaches the machine that it runs on at this address. */
const host = Platform.OS === 'android' ? '10.0.2.2' : 'localhost';

/** The local platform's origin as seen from a device. A real phone needs the address of the machine in the network. */
export const pageOrigin = process.env.EXPO_PUBLIC_LOCAL_PLATFORM || `http://${host}:8080`;
