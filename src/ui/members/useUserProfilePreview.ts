import { isIOS } from '@/platform/device';
import { canOpenUrl, openUrl } from '@/platform/openUrl';

const ignoreFailure = () => undefined;

/** Numbers are shown in groups, but an address with a blank leads nowhere. */
const withoutBlanks = (number: string) => number.replace(/\s/g, '');

/** Opens what reaches a person: a message, a call, a mail or a web page. */
export function useUserProfilePreview() {
  return userProfilePreview;
}

const userProfilePreview = {
  sendSMS(number: string): Promise<void> {
    return openUrl(`sms://${withoutBlanks(number)}${isIOS ? '&' : '?'}body=`);
  },

  async makeCall(number: string): Promise<void> {
    await openUrl(`tel://${withoutBlanks(number)}`).catch(ignoreFailure);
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
