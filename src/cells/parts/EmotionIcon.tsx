import { Colors } from '@/model/colors/Colors';
import { SadFaceIcon, SmileyIcon } from './drawings';

/** Replaces a number of days that is too high to be useful. */
export function EmotionIcon({ isOverdue, size = 16 }: { isOverdue: boolean; size?: number }) {
  return isOverdue ? (
    <SadFaceIcon size={size} fill={Colors.bRed} />
  ) : (
    <SmileyIcon size={size} fill={Colors.bGreen} />
  );
}
