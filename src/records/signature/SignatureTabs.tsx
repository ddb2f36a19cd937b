/*
 * Draws a tab bar for choosing how to sign. It keeps no state: the parent passes the selected
 * value and has to update it when onChange reports a press.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

/**
 * The order here is the order of the tabs. Each value also ends a translation key, as in
 * "field-types.signature.draw", so a new entry needs a matching text.
 */
export const SignatureType = { draw: 'draw', type: 'type' } as const;
/**
 * Resolves to 'draw' | 'type', which relies on the "as const" above; without it this would be just
 * string.
 */
export type SignatureType = (typeof SignatureType)[keyof typeof SignatureType];

type Props = { value: SignatureType; onChange: (tab: SignatureType) => void };

/**
 * Every tab has the bottom border, transparent unless selected, so a selection changes its color
 * without moving the labels.
 */
const useStyles = makeStyles(({ colors }) => ({
  bar: { flexDirection: 'row', backgroundColor: colors.materialColorPalette.colorBackground },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  label: { color: withAlpha(colors.texts.labelGray, 0.8) },
}));

/** Switches between drawing and typing a signature. */
export const SignatureTabs = observer(function SignatureTabs({ value, onChange }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  return (
    <View role="tablist" style={styles.bar}>
      {Object.values(SignatureType).map((tab) => (
        <Pressable
          key={tab}
          accessibilityRole="tab"
          aria-selected={tab === value}
          onPress={() => onChange(tab)}
          style={[styles.tab, tab === value && { borderBottomColor: color }]}
        >
          <SmallBoldFont style={tab === value ? { color } : styles.label}>
            {t(`field-types.signature.${tab}`)}
          </SmallBoldFont>
        </Pressable>
      ))}
    </View>
  );
});
