import * as Haptics from 'expo-haptics';
import { Vibration } from 'react-native';

export interface HapticsFacility {
  /** The short haptic feedback of a selection. */
  select(): void;
  vibrate(milliseconds: number): void;
}

export const haptics: HapticsFacility = {
  select: () => void Haptics.selectionAsync().catch(() => {}), // Some devices have no vibration motor.
  vibrate: (milliseconds) => Vibration.vibrate(milliseconds),
};
