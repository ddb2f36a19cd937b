import type { StatusBarFacility } from './statusBar';

/**
 * Phone browsers colour their toolbars by this meta tag and choose matching icons. The first one counts, so this one
 * goes before those that the page has for its start.
 */
function themeColorTag(): HTMLMetaElement {
  const existing = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]:not([media])');
  if (existing) return existing;
  const tag = document.createElement('meta');
  tag.name = 'theme-color';
  document.head.prepend(tag);
  return tag;
}

export const statusBar: StatusBarFacility = {
  setContent() {},
  setBackgroundColor(color) {
    themeColorTag().content = color;
  },
};
