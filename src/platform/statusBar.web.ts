import type { StatusBarFacility } from './statusBar';

/** Phone browsers colour their own bars by this tag, and their signs to suit it. */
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
