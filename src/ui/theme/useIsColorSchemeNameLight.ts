import { useColorSchemeName } from '@/stores/useColorSchemeName';

export function useIsColorSchemeNameLight(): boolean {
  return useColorSchemeName() === 'light';
}
