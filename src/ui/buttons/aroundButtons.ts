import { isAndroid } from '@/platform/device';

/**
 * For a pressable element that contains buttons. VoiceOver does not reach them if the element is accessible itself;
 * otherwise, it reads everything in it one by one.
 */
export const aroundButtons = { accessible: isAndroid };
