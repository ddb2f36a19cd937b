import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const keep = (isEnabled: boolean) => {
  isReduced = isEnabled;
};
AccessibilityInfo.isReduceMotionEnabled().then(keep, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

/** Whether "reduce motion" is on in the system's settings. */
export function isMotionReduced(): boolean {
  return isReduced;
}
