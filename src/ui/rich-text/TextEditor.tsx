import type { RichTextEditor } from '@/platform/rich-text/RichTextEditor';
import { lazyComponent } from '../feedback/lazyComponent';

let loaded: typeof RichTextEditor | undefined;

/** Loads the editor ahead of the press that opens it, so that no letter comes before it. */
export const loadTextEditor = async () =>
  (loaded = (await import('@/platform/rich-text/RichTextEditor')).RichTextEditor);

/** The rich-text editor. Its script is large, so a browser loads it with the first text that can be edited. */
export const TextEditor = lazyComponent(loadTextEditor, () => loaded);
