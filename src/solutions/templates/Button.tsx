import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 48, borderRadius: 8 },
  text: { fontWeight: '600', color: colors.main.light },
}));

/** Installs the previewed template. */
export function Button({ onPress, bgColor }: { onPress: () => void; bgColor?: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.button, { backgroundColor: bgColor || ColorsMaterialPalette.orange[600] }]}
    >
      <MediumFont style={styles.text}>{t('solutions-add.add-template')}</MediumFont>
    </Touchable>
  );
}
