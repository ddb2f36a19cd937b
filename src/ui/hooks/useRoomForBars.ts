import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The padding of a full screen that has no header: it keeps clear of the system's bars and the camera itself. */
export function useRoomForBars() {
  const { top, right, bottom, left } = useSafeAreaInsets();
  return { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left };
}
