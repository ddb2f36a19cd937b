import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const keep = (isEnabled: boolean) => {
  isReduced = isEnabled;
};
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

/** Whether the member has asked the system for less movement. */
export function isMotionReduced(): boolean {
  return isReduced;
}
