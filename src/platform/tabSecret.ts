/** A text to continue with after a reload; only browser pages are reloaded. */
export const tabSecret = {
  get: async (): Promise<string | null> => null,
  set: async (_text: string): Promise<void> => {},
  remove: async (): Promise<void> => {},
};
