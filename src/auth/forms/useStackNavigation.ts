import { useNavigation } from '@react-navigation/native';

/** Moves between the screens of the stack that the calling screen belongs to. */
export function useStackNavigation() {
  return useNavigation<{
    navigate: (name: string, params?: object) => void;
    goBack: () => void;
    setOptions: (options: object) => void;
  }>();
}
