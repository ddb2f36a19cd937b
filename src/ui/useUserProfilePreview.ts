import { isIOS } from '@/platform/device';
import { canOpenUrl, openUrl } from '@/platform/openUrl';

const ignoreFailure = () => undefined;

/** Opens what reaches a person: a message, a call, a mail or a web page. */
export function useUserProfilePreview() {
  return userProfilePreview;
}

const userProfilePreview = {
  sendSMS(number: string): Promise<void> {
    return openUrl(`sms://${number}${isIOS ? '&' : '?'}body=`);
  },

  async makeCall(number: string): Promise<void> {
    await openUrl(`tel://${number}`).catch(ignoreFailure);
  },

  async sendEmail(address: string): Promise<void> {
    const url = `mailto:${address}`;
    try {
      if (await canOpenUrl(url)) await openUrl(url);
    } catch {
      // A device without a mail app.
    }
  },

  async openWebPage(address: string): Promise<void> {
    await openUrl(address).catch(ignoreFailure);
  },
};
