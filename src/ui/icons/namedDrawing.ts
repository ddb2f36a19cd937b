import { isIOS } from '@/platform/device';

/**
 * For a drawing that says what no text beside it does. VoiceOver stops only at accessible elements; on Android, one would
 * no longer be read with its row, and a view that has nothing but a label is left out.
 */
export const namedDrawing = (accessibilityLabel: string) => ({
  role: 'img' as const,
  accessible: isIOS,
  collapsable: false,
  accessibilityLabel,
});
