/*
 * Lays out a setting as an optional title above a rounded box, with `TextFormat` as the usual text
 * inside it. Both are purely visual: state, presses and the form belong to the children and to the
 * components around them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { Colors } from '@/model/colors/Colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';

/**
 * An undefined `label` and a null one differ: undefined shows the translated
 * "display-format.title", null removes the title altogether.
 */
type Props = {
  /** The title; `null` for none. */
  label?: string | null;
  /**
   * Colours the title only; the box stays as it is, and with a null label nothing shows the error.
   */
  hasError?: boolean;
  /**
   * Space below the box, 32 by default. A hint that follows with a top margin of -20 therefore
   * ends up 12 below the box.
   */
  marginBottom?: number;
  /** Without padding at the sides. */
  fullWidth?: boolean;
  /**
   * Applied last to the inner box, so it wins over the standard styles and over `fullWidth`.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const useStyles = makeStyles(({ colors, accents, isLightTheme }) => ({
  label: { marginBottom: 9, fontWeight: '500', color: colors.texts.labelGray },
  error: { color: accents.error },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  fullWidth: { paddingHorizontal: 0 },
  sample: { color: isLightTheme ? Colors.custom15 : Colors.custom1 },
}));

/** A titled box with a sample of how values will look, or with a control that changes it. */
export function DisplayFormatBox({
  label,
  hasError = false,
  marginBottom = 32,
  fullWidth = false,
  style,
  children,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={{ marginBottom }}>
      {label === null ? null : (
        <SmallFont style={[styles.label, hasError && styles.error]}>
          {titleCase(label ?? t('display-format.title'))}
        </SmallFont>
      )}
      <View testID="display-format-container-time" style={[styles.box, fullWidth && styles.fullWidth, style]}>
        {children}
      </View>
    </View>
  );
}

/** A sample text in the box. */
export function TextFormat({ children }: { children: ReactNode }) {
  // The sample takes its colour from the theme: `custom15` in the light one, `custom1` otherwise.
  const styles = useStyles();
  return <MediumFont style={styles.sample}>{children}</MediumFont>;
}
