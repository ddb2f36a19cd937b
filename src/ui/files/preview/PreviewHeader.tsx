/*
 * Lays out a row with the cancel button at the start, an optional title in the middle and the
 * caller's own buttons at the end. The title carries the id from useDialogTitleId. A caller
 * without a title has to name its dialog in another way, as ModalAvatarView does with an
 * aria-label.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../../buttons/Touchable';
import { useDialogTitleId } from '../../sheets/dialogTitle';
import { COMPACT_FONT_SCALE } from '../../theme/FontSize';
import { makeStyles } from '../../theme/makeStyles';
import { MediumBoldFont, MediumFont } from '../../theme/typography';

type Props = { title?: string; onCancel: () => void; children?: ReactNode };

/**
 * Both sides have the same minimum width, so the title stays in the middle while the buttons are
 * short. The end side is rendered even without children, to keep that balance.
 */
const useStyles = makeStyles(({ colors }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
  // The title shrinks when a button's text needs more room.
  side: { minWidth: '20%' },
  end: { alignItems: 'flex-end' },
  text: { color: colors.main.light },
  title: { flex: 1, paddingHorizontal: 8, textAlign: 'center', color: colors.main.light },
}));

/** The header of a full-screen image or file. */
export function PreviewHeader({ title, onCancel, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Called whether or not there is a title, since hooks must run in the same order on each render.
  const titleId = useDialogTitleId();
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        <Touchable testID="button-cancel" hitSlop={12} onPress={onCancel} style={{ alignSelf: 'flex-start' }}>
          <MediumFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.text}>
            {t('common.cancel')}
          </MediumFont>
        </Touchable>
      </View>
      {title ? (
        <MediumBoldFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          id={titleId}
          accessibilityRole="header"
          numberOfLines={1}
          style={styles.title}
        >
          {title}
        </MediumBoldFont>
      ) : null}
      <View style={[styles.side, styles.end]}>{children}</View>
    </View>
  );
}
