import { isValidElement, type ReactNode } from 'react';
import { Platform, type TextStyle } from 'react-native';

/** No word that a person writes is longer. */
const LONGEST_WORD = 500;

/** Not in React Native's type: only browsers know it. */
const noKerning = { fontKerning: 'none' } as TextStyle;

function textOf(node: ReactNode): string {
  if (typeof node === 'string') return node;
  if (Array.isArray(node)) return node.map(textOf).join('');
  return isValidElement<{ children?: ReactNode }>(node) ? textOf(node.props.children) : '';
}

/**
 * Turns kerning off for a text with an endless word. Chromium shapes all of it again for each line that it breaks: 40,000
 * times "W", stored by one member, would freeze the page of everybody who opens the record for 20 seconds.
 */
export function getLongWordStyle(text: ReactNode): TextStyle | undefined {
  if (Platform.OS !== 'web') return undefined;
  const words = textOf(text);
  if (words.length <= LONGEST_WORD) return undefined;
  return words.split(/\s/).some((word) => word.length > LONGEST_WORD) ? noKerning : undefined;
}
