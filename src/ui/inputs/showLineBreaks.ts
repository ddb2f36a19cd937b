import { Platform } from 'react-native';

/**
 * What an input of one line shows. Browsers drop its line breaks, and the words around them join as soon as a letter is
 * typed: there, each one is a blank.
 */
export const showLineBreaks = (text: string): string =>
  Platform.OS === 'web' ? text.replaceAll(/\r\n?|\n/g, ' ') : text;
