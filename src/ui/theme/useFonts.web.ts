import { Asset } from 'expo-asset';
import handwritingCyrillic from '../assets/fonts/caveat-cyrillic-400-normal.woff2';
import handwritingLatin from '../assets/fonts/caveat-latin-400-normal.woff2';
import handwritingLatinExtended from '../assets/fonts/caveat-latin-ext-400-normal.woff2';
import cyrillic from '../assets/fonts/inter-cyrillic-wght-normal.woff2';
import latinExtended from '../assets/fonts/inter-latin-ext-wght-normal.woff2';
import latin from '../assets/fonts/inter-latin-wght-normal.woff2';

const files = [
  {
    asset: latinExtended,
    handwriting: handwritingLatinExtended,
    range:
      'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113',
  },
  {
    asset: cyrillic,
    handwriting: handwritingCyrillic,
    range: 'U+0301,U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116',
  },
  {
    asset: latin,
    handwriting: handwritingLatin,
    range:
      'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF',
  },
];

// One variable font contains every weight. Families named after a weight never get thinner than it.
const families: { name: string; weights: string; isHandwriting?: boolean }[] = [
  { name: 'SFProText-Light', weights: '300 300' },
  { name: 'SFProText-Regular', weights: '400 900' },
  { name: 'SFProText-Medium', weights: '500 900' },
  { name: 'SFProText-Semibold', weights: '600 900' },
  { name: 'SFProText-Bold', weights: '700 900' },
  { name: 'SignatureHandwriting', weights: '400 400', isHandwriting: true },
];

function createFontFaces({ name, weights, isHandwriting }: (typeof families)[number]): string {
  return files
    .map(({ asset, handwriting, range }) => {
      const address = new URL(Asset.fromModule(isHandwriting ? handwriting : asset).uri, location.origin);
      return (
        `@font-face{font-family:"${name}";font-weight:${weights};font-display:block;` +
        `src:url("${address.href}") format("woff2");unicode-range:${range}}`
      );
    })
    .join('');
}

function installFonts() {
  const style = document.createElement('style');
  style.textContent = families.map(createFontFaces).join('');
  document.head.append(style);
}

if (typeof document !== 'undefined') installFonts();

/** CSS that makes the app's font available as "Inter" in an embedded page. */
export function getPageFonts(): string {
  return createFontFaces({ name: 'Inter', weights: '300 900' });
}

/** Browsers load a font's files when a text first needs them. */
export function useFonts(): boolean {
  return true;
}
