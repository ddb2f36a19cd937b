/*
 * Centres the logo spinner on a `LoaderWrapper`, which uses its translucent themed colour if no
 * `backgroundColor` is given.
 */
import { LoaderWrapper } from './LoaderWrapper';
import { LogoSpinner } from './LogoSpinner';

/** Blocks its parent view while mounted. */
export function SimpleLoader({ backgroundColor }: { backgroundColor?: string }) {
  return (
    <LoaderWrapper backgroundColor={backgroundColor}>
      <LogoSpinner />
    </LoaderWrapper>
  );
}
