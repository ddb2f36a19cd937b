import * as Haptics from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

export interface HapticsFacility {
  /** The short haptic feedback of a selection. */
  select(): void;
  vibrate(milliseconds: number): void;
}

const select = () => void Haptics.selectionAsync().catch(() => {}); // Some devices have no vibration motor.

export const haptics: HapticsFacility = {
  select,
  // iPhones ignore the time and vibrate for 0.4 seconds.
  vibrate: (milliseconds) => (Platform.OS === 'ios' ? select() : Vibration.vibrate(milliseconds)),
};
