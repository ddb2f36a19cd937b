import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { DuotoneIconProps } from './DuotonePicture';

const DuotonePicture = lazy(() => import('./DuotonePicture'));

/** An icon of the solution icon set, in two tones of one colour. */
export function DuotoneIcon(props: DuotoneIconProps) {
  const { size = 24 } = props;
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <DuotonePicture {...props} />
    </Suspense>
  );
}
