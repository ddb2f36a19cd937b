import { lazyComponent } from '../feedback/lazyComponent';

/** Chooses an emoji. The emoji data is large, so it loads with the first selector that is drawn. */
export const EmojiSelector = lazyComponent(async () => (await import('./EmojiGrid')).EmojiGrid);
