import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackIcon } from '@/ui/icons/icons';
import { useDialogTitleId } from '@/ui/sheets/dialogTitle';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

const useStyles = makeStyles(({ colors }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', height: 56, borderBottomWidth: 2 },
  dark: { backgroundColor: colors.materialColorPalette.colorSurface },
  back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  center: {
    flex: 1,
    alignItems: 'center',
    // As wide as the back button, so that the title is centred in the bar.
    marginRight: 48,
  },
}));

export function useTopBarColors() {
  const { adaptiveSolutionColor: solutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const color = isLightTheme ? getTextColorOn(solutionColor) : theme.colors.main.light;
  return { solutionColor, color, theme };
}

/** The bar above a record's comments and history, with a back button and a title or other content. */
export const TopBar = observer(function TopBar({
  title,
  children,
}: {
  title?: string;
  children?: ReactNode;
}) {
  const styles = useStyles();
  const { t } = useTranslation();
  const titleId = useDialogTitleId();
  const navigation = useNavigation();
  const { solutionColor, color, theme } = useTopBarColors();
  const ground = theme.isLightTheme ? { backgroundColor: solutionColor } : styles.dark;
  return (
    <View style={[styles.bar, ground, { borderBottomColor: solutionColor }]}>
      <Touchable
        testID="navigation-back"
        accessibilityLabel={t('accessibility.back')}
        onPress={() => navigation.goBack()}
        style={styles.back}
      >
        <BackIcon color={color} />
      </Touchable>
      <View style={styles.center}>
        {children ?? (
          <MediumBoldFont id={titleId} accessibilityRole="header" numberOfLines={1} style={{ color }}>
            {title}
          </MediumBoldFont>
        )}
      </View>
    </View>
  );
});
