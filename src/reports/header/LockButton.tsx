/*
 * Shows a lock icon that opens an explanation when pressed.
 */
import type { Insets } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { LockIcon } from '@/ui/icons/icons';
import { openLockedHintAlert } from './openLockedHintAlert';

/** The icon of a locked report; a press explains it. */
export function LockButton({ hitSlop }: { hitSlop: Insets | number }) {
  const { t } = useTranslation();
  // openLockedHintAlert is called during render with the current translator, and what it returns
  // becomes the press handler, so the alert uses the language of the last render.
  return (
    <Touchable
      accessibilityLabel={t('accessibility.locked')}
      hitSlop={hitSlop}
      onPress={openLockedHintAlert(t)}
      style={{ height: 32, marginLeft: 10, justifyContent: 'center' }}
    >
      <LockIcon size={16} fill="#B2B2B3" />
    </Touchable>
  );
}
