import { useFonts as useLoadedFonts } from 'expo-font';
import handwriting from '../assets/fonts/Caveat_400Regular.ttf';
import light from '../assets/fonts/Inter_300Light.ttf';
import regular from '../assets/fonts/Inter_400Regular.ttf';
import medium from '../assets/fonts/Inter_500Medium.ttf';
import semibold from '../assets/fonts/Inter_600SemiBold.ttf';
import bold from '../assets/fonts/Inter_700Bold.ttf';

/** True once text can be rendered; when a font fails to load, the system font is used. */
export function useFonts(): boolean {
  const [areLoaded, error] = useLoadedFonts({
    'SFProText-Light': light,
    'SFProText-Regular': regular,
    'SFProText-Medium': medium,
    'SFProText-Semibold': semibold,
    'SFProText-Bold': bold,
    SignatureHandwriting: handwriting,
  });
  return areLoaded || error !== null;
}

/** Embedded pages cannot reach the app's font files on devices, so they use the system font. */
export function getPageFonts(): string {
  return '';
}
