import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../../buttons/Touchable';
import { useDialogTitleId } from '../../sheets/dialogTitle';
import { makeStyles } from '../../theme/makeStyles';
import { MediumBoldFont, MediumFont } from '../../theme/typography';

type Props = { title?: string; onCancel: () => void; children?: ReactNode };

const useStyles = makeStyles(({ colors }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
  side: { flex: 1 },
  end: { alignItems: 'flex-end' },
  text: { color: colors.main.light },
  title: { maxWidth: '60%', color: colors.main.light },
}));

/** The header of a full-screen image or file. */
export function PreviewHeader({ title, onCancel, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const titleId = useDialogTitleId();
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        <Touchable testID="button-cancel" hitSlop={12} onPress={onCancel} style={{ alignSelf: 'flex-start' }}>
          <MediumFont style={styles.text}>{t('common.cancel')}</MediumFont>
        </Touchable>
      </View>
      {title ? (
        <MediumBoldFont id={titleId} accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </MediumBoldFont>
      ) : null}
      <View style={[styles.side, styles.end]}>{children}</View>
    </View>
  );
}
