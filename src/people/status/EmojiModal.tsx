/*
 * Shows a sheet from which one emoji is chosen. The owner holds whether the sheet is open: a press
 * on an emoji hands it over and then asks the owner to close, while cancelling only asks it to
 * close. A tablet gets a fixed height, other devices the height of the window.
 */
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { EmojiSelector } from '@/ui/choices/EmojiSelector';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useTheme } from '@/ui/theme/useTheme';

type Props = { open: boolean; onClose: () => void; onSelectedEmoji: (emoji: string) => void };

export function EmojiModal({ open, onClose, onSelectedEmoji }: Props) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const window = useWindowDimensions();
  const { link } = useTheme().currentTheme.accents;
  return (
    <ModalWrapper
      isVisible={open}
      // Without a way to close it by accident: swipes scroll the emojis.
      swipeDirection={[]}
      isDefaultPaddings={false}
      isSafeTopInset
      height={isTablet ? 686 : window.height}
    >
      <ModalHeader
        title={t('appearance.emoji-tab-title')}
        headerColor={link}
        onCancel={onClose}
        rightComponent="none"
      />
      <EmojiSelector
        primaryBorderColor={link}
        onEmojiSelected={(emoji) => {
          // The choice goes first, so the owner already has the emoji when it is asked to hide the
          // sheet.
          onSelectedEmoji(emoji);
          onClose();
        }}
      />
    </ModalWrapper>
  );
}
