import type { StatusBarFacility } from './statusBar';

/** Phone browsers colour their toolbars by this meta tag and choose matching icons. */
function themeColorTag(): HTMLMetaElement {
  const existing = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  if (existing) return existing;
  const tag = document.createElement('meta');
  tag.name = 'theme-color';
  document.head.append(tag);
  return tag;
}

export const statusBar: StatusBarFacility = {
  setContent() {},
  setBackgroundColor(color) {
    themeColorTag().content = color;
  },
};
