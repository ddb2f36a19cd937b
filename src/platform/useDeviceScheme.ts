/** The colour scheme of the device, and its changes. */
export { useColorScheme as useDeviceScheme } from 'react-native';
