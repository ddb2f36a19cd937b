import { StatusBar } from 'react-native';

export interface StatusBarFacility {
  /** The colour of the clock and the signs: "light" on dark ground. */
  setContent(content: 'light' | 'dark'): void;
  setBackgroundColor(color: string): void;
}

export const statusBar: StatusBarFacility = {
  setContent: (content) => StatusBar.setBarStyle(`${content}-content`, true),
  // Screens are drawn up to the edge: their own ground is the bar's.
  setBackgroundColor() {},
};
