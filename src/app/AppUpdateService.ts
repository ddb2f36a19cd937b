import { inAppUpdate, type UpdateTexts } from '@/platform/inAppUpdate';

export const AppUpdateService = {
  async checkNewVersion(texts: UpdateTexts): Promise<void> {
    try {
      if (await inAppUpdate.isNeeded()) await inAppUpdate.start(texts);
    } catch {
      // The app store cannot be reached: continue without an update.
    }
  },
};
