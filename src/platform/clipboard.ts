import * as Clipboard from 'expo-clipboard';

export interface ClipboardFacility {
  getText(): Promise<string>;
  setText(text: string): Promise<void>;
}

export const clipboard: ClipboardFacility = {
  getText: () => Clipboard.getStringAsync(),
  async setText(text) {
    await Clipboard.setStringAsync(text);
  },
};
