/** A browser's own back button belongs to the navigation, and a page cannot close itself. */
export const backButton = {
  onPress(_handler: () => boolean): () => void {
    return () => {};
  },
  exitApp(): void {},
};
