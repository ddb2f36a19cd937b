import { Colors } from '@/model/colors/Colors';
import { SadFaceIcon, SmileyIcon } from './drawings';

/** Stands for a count of days too high to matter. */
export function EmotionIcon({ isOverdue, size = 16 }: { isOverdue: boolean; size?: number }) {
  return isOverdue ? (
    <SadFaceIcon size={size} fill={Colors.bRed} />
  ) : (
    <SmileyIcon size={size} fill={Colors.bGreen} />
  );
}
