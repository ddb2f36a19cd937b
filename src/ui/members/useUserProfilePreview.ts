import { withDialledExtension, withoutExtension } from '@/fields/phoneNumbers';
import { isIOS } from '@/platform/device';
import { canOpenUrl, openUrl } from '@/platform/openUrl';

const ignoreFailure = () => undefined;

/** Numbers are formatted with spaces, which are not valid in a URL. */
const withoutBlanks = (number: string) => number.replace(/\s/g, '');

/** Opens a person's contact details: a message, call, e-mail or web page. */
export function useUserProfilePreview() {
  return userProfilePreview;
}

const userProfilePreview = {
  sendSMS(number: string): Promise<void> {
    return openUrl(`sms://${withoutBlanks(withoutExtension(number))}${isIOS ? '&' : '?'}body=`);
  },

  async makeCall(number: string): Promise<void> {
    await openUrl(`tel://${withoutBlanks(withDialledExtension(number))}`).catch(ignoreFailure);
  },

  async sendEmail(address: string): Promise<void> {
    const url = `mailto:${address}`;
    try {
      if (await canOpenUrl(url)) await openUrl(url);
    } catch {
      // The device has no mail app.
    }
  },

  async openWebPage(address: string): Promise<void> {
    await openUrl(address).catch(ignoreFailure);
  },
};
