/*
 * Shows the wide button that adds the template, in a given background colour, with a text colour
 * computed from that background.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Touchable } from '@/ui/buttons/Touchable';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(() => ({
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 48, borderRadius: 8 },
  text: { fontWeight: '600' },
}));

/** Installs the previewed template. */
export function Button({ onPress, bgColor }: { onPress: () => void; bgColor?: string }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // With `||` an empty string falls back to orange just as a missing colour does. The text colour
  // is taken from the result, so it fits the fallback too.
  const backgroundColor = bgColor || ColorsMaterialPalette.orange[600];
  return (
    <Touchable onPress={onPress} style={[styles.button, { backgroundColor }]}>
      <MediumFont style={[styles.text, { color: getTextColorOn(backgroundColor) }]}>
        {t('solutions-add.add-template')}
      </MediumFont>
    </Touchable>
  );
}
