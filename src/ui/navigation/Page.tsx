import type { ComponentProps } from 'react';
import { BelowHeader } from './BelowHeader';
import { PageFocus, type PageFocusProps } from './PageFocus';

type Props = PageFocusProps & ComponentProps<typeof BelowHeader>;

/** The layout of the full pages of a navigator. */
export function Page({ children, options }: Props) {
  return (
    <PageFocus options={options}>
      <BelowHeader options={options}>{children}</BelowHeader>
    </PageFocus>
  );
}
