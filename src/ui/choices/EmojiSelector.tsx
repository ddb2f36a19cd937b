import { type ComponentType, useEffect, useState } from 'react';
import { LoadFailure } from '../feedback/LoadFailure';
import { SimpleLoader } from '../feedback/SimpleLoader';
import type { EmojiGridProps } from './EmojiGrid';

let LoadedGrid: ComponentType<EmojiGridProps> | undefined;

/** Chooses an emoji. The emoji data is large, so it loads with the first selector that is drawn. */
export function EmojiSelector(props: EmojiGridProps) {
  const [Grid, setGrid] = useState(() => LoadedGrid);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (Grid || hasFailed) return;
    import('./EmojiGrid').then(
      ({ EmojiGrid }) => {
        LoadedGrid = EmojiGrid;
        setGrid(() => EmojiGrid);
      },
      () => setHasFailed(true),
    );
  }, [Grid, hasFailed]);

  if (Grid) return <Grid {...props} />;
  return hasFailed ? <LoadFailure onRetry={() => setHasFailed(false)} /> : <SimpleLoader />;
}
