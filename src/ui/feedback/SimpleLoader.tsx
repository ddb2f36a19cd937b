import { LoaderWrapper } from './LoaderWrapper';
import { LogoSpinner } from './LogoSpinner';

/** Blocks the view that it is placed in. */
export function SimpleLoader({ backgroundColor }: { backgroundColor?: string }) {
  return (
    <LoaderWrapper backgroundColor={backgroundColor}>
      <LogoSpinner />
    </LoaderWrapper>
  );
}
