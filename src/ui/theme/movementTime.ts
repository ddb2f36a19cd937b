import { isMotionReduced } from '@/platform/reducedMotion';

/** How long a sheet moves, in milliseconds: not at all for members who want less movement. */
export function movementTime(duration: number): number {
  return isMotionReduced() ? 0 : duration;
}
