import { isIOS } from '@/platform/device';
import { delay } from '@/utils/delay';

const CLOSING_TIME = 300;

/** Call it between closing a sheet and opening the next one: iOS opens none while another one closes. */
export async function waitForClosing(): Promise<void> {
  if (isIOS) await delay(CLOSING_TIME);
}
