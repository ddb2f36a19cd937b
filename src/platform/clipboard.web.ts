import type { ClipboardFacility } from './clipboard';

export const clipboard: ClipboardFacility = {
  getText: () => navigator.clipboard.readText(),
  setText: (text) => navigator.clipboard.writeText(text),
};
