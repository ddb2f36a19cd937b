import * as Haptics from 'expo-haptics';
import { Vibration } from 'react-native';

export interface HapticsFacility {
  /** The short tick that answers a choice. */
  select(): void;
  vibrate(milliseconds: number): void;
}

export const haptics: HapticsFacility = {
  select: () => void Haptics.selectionAsync().catch(() => {}), // Some devices have no such motor.
  vibrate: (milliseconds) => Vibration.vibrate(milliseconds),
};
