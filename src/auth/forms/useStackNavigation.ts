import { useNavigation } from '@react-navigation/native';

/** Typed navigation within the current stack. */
export function useStackNavigation() {
  return useNavigation<{
    navigate: (name: string, params?: object) => void;
    goBack: () => void;
    setOptions: (options: object) => void;
  }>();
}
