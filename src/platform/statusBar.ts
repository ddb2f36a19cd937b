import { StatusBar } from 'react-native';

export interface StatusBarFacility {
  /** The colour of the clock and icons: "light" on a dark background. */
  setContent(content: 'light' | 'dark'): void;
  setBackgroundColor(color: string): void;
}

export const statusBar: StatusBarFacility = {
  setContent: (content) => StatusBar.setBarStyle(`${content}-content`, true),
  // Screens are drawn edge to edge, so the status bar has the screen's own background.
  setBackgroundColor() {},
};
