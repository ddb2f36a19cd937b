import { lazyComponent } from '../feedback/lazyComponent';

/** The rich-text editor. Its script is large, so a browser loads it with the first text that is edited. */
export const TextEditor = lazyComponent(
  async () => (await import('@/platform/rich-text/RichTextEditor')).RichTextEditor,
);
