import { isMotionReduced } from '@/platform/reducedMotion';

/** The duration of a sheet's animation in milliseconds: 0 for members who prefer reduced motion. */
export function movementTime(duration: number): number {
  return isMotionReduced() ? 0 : duration;
}
