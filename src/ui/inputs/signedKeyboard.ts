import { isIOS } from '@/platform/device';

/** For whole numbers that may be negative: the numeric keyboard of iPhones has no minus. */
export const signedKeyboard = isIOS ? 'numbers-and-punctuation' : 'numeric';
