import { Platform } from 'react-native';

/** For whole numbers that may be negative: the numeric keyboards of iPhones, also in their browsers, have no minus. */
export const signedKeyboard = Platform.OS === 'android' ? 'numeric' : 'numbers-and-punctuation';
