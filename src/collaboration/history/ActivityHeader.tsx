import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    borderBottomWidth: 2,
    borderBottomColor: colors.main.light,
    backgroundColor: isLightTheme ? undefined : colors.materialColorPalette.colorSurface,
  },
  end: { width: 40 },
}));

export const ActivityHeader = observer(function ActivityHeader() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { adaptiveSolutionColor: solutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const color = isLightTheme ? getTextColorOn(solutionColor) : theme.colors.main.light;
  return (
    <View
      style={[
        styles.bar,
        isLightTheme ? { backgroundColor: solutionColor } : { borderBottomColor: solutionColor },
      ]}
    >
      <NavigationBack color={color} onPress={navigation.goBack} />
      <LargeFont accessibilityRole="header" numberOfLines={1} style={{ color }}>
        {t('activity-history.activity-title')}
      </LargeFont>
      <View style={styles.end} />
    </View>
  );
});
