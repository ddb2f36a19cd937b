/** The page loads the app's font under the same name that it has on devices. */
export const dialogFont = 'SFProText-Regular';

/** The look of native dialogs, for those that a browser lacks. */
export function dialogColors(isDark: boolean) {
  return isDark
    ? {
        surface: '#2C2C2E',
        text: '#FFFFFF',
        secondaryText: '#AEAEB2',
        line: '#48484A',
        pressed: '#3A3A3C',
        action: '#5EA2FF',
        destructive: '#FF6961',
      }
    : {
        surface: '#FFFFFF',
        text: '#1C1C1E',
        secondaryText: '#5F6368',
        line: '#D8D8DC',
        pressed: '#F0F0F3',
        action: '#1769E0',
        destructive: '#D70015',
      };
}
