import { useFonts as useLoadedFonts } from 'expo-font';
import { isIOS } from '@/platform/device';
import handwriting from '../assets/fonts/Caveat_400Regular.ttf';
import light from '../assets/fonts/Inter_300Light.ttf';
import regular from '../assets/fonts/Inter_400Regular.ttf';
import medium from '../assets/fonts/Inter_500Medium.ttf';
import semibold from '../assets/fonts/Inter_600SemiBold.ttf';
import bold from '../assets/fonts/Inter_700Bold.ttf';

const faces = [regular, medium, semibold, bold];
const faceNames = ['SFProText-Regular', 'SFProText-Medium', 'SFProText-Semibold', 'SFProText-Bold'];
const singleFaces = { 'SFProText-Light': light, SignatureHandwriting: handwriting };

/**
 * iPhones choose among the faces of a name by `fontWeight`; with a single one, they ignore it. Android makes a single one
 * bolder by itself.
 */
const fonts = isIOS
  ? [
      ...faceNames.map((fontFamily, index) => ({
        fontFamily,
        fontDefinitions: faces.slice(index).map((path) => ({ path })),
      })),
      ...Object.entries(singleFaces).map(([fontFamily, path]) => ({
        fontFamily,
        fontDefinitions: [{ path }],
      })),
    ]
  : { ...singleFaces, ...Object.fromEntries(faceNames.map((name, index) => [name, faces[index]!])) };

/** True once text can be rendered; when a font fails to load, the system font is used. */
export function useFonts(): boolean {
  const [areLoaded, error] = useLoadedFonts(fonts);
  return areLoaded || error !== null;
}

/** Embedded pages cannot reach the app's font files on devices, so they use the system font. */
export function getPageFonts(): string {
  return '';
}
