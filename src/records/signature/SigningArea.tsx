/*
 * Lays out the page for signing: paper with an area for the children and a line below it, then a
 * button to clear the drawing. It knows nothing about the drawing itself; the parent supplies the
 * content, says whether there is something to clear and does the clearing.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useHasRoomForFooter } from '@/ui/hooks/useHasRoomForFooter';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

/**
 * While canClear is false the button stays in place, dimmed and disabled, so the layout doesn't
 * jump with the first stroke.
 */
type Props = { canClear: boolean; onClear: () => void; children: ReactNode };

/**
 * The area may shrink below its height of 160 when space is short. Children may also reach beyond
 * it, as the pad in SignaturePad does with 500 above and below; the paper's hidden overflow cuts
 * them off there, so they don't cover the button.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  page: {
    flex: 1,
    justifyContent: 'space-between',
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorBackground,
  },
  paper: {
    flex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 16,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  area: { height: 160, flexShrink: 1, justifyContent: 'center' },
  line: {
    height: 1,
    backgroundColor: isLightTheme ? colors.icon.lightGrey : withAlpha(colors.main.light, 0.2),
  },
  clear: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', marginVertical: 16 },
  disabled: { opacity: 0.4 },
}));

/** The signature line, and a button to clear the drawing. */
export const SigningArea = observer(function SigningArea({ canClear, onClear, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  // Without enough room the button is left out altogether, which gives its height to the paper.
  const hasRoomForButton = useHasRoomForFooter();
  return (
    <View style={styles.page}>
      <View style={styles.paper}>
        <View style={styles.area}>{children}</View>
        <View style={styles.line} />
      </View>
      {hasRoomForButton ? (
        <Touchable
          testID="clear-container"
          disabled={!canClear}
          onPress={onClear}
          style={[styles.clear, !canClear && styles.disabled]}
        >
          <MediumFont style={{ color: solutionTextColor }}>{t('field-types.signature.clear')}</MediumFont>
        </Touchable>
      ) : null}
    </View>
  );
});
