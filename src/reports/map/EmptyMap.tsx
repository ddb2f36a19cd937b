import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { SolutionScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '@/ui/buttons/Touchable';
import { Illustration } from '@/ui/icons/illustrations';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLocation } from '../settings/useLocation';
import { useHideApplications } from './useHideApplications';

const useStyles = makeStyles(({ colors, isLightTheme, isTablet }) => ({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: isTablet ? 217 : 20,
  },
  title: {
    marginTop: 40,
    marginBottom: 8,
    textAlign: 'center',
    color: isLightTheme ? ColorsMaterialPalette.darkBlue[700] : colors.main.light,
  },
  description: { textAlign: 'center', color: colors.texts.lightGray },
  button: { minHeight: 44, justifyContent: 'center', marginTop: 8 },
}));

/** Shown while a report has no field with locations: there is none in the table, or none is selected yet. */
export const EmptyMap = observer(function EmptyMap() {
  const styles = useStyles();
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const { isScreenMode } = useCurrentSolution();
  const { locationFieldsAvailable } = useLocation();
  useHideApplications(false);
  return (
    <View testID="empty-map-view-container" style={styles.view}>
      <Illustration sign="search" />
      <LargeFont testID="empty-map-view-title" style={styles.title}>
        {t('solutions.map-view.empty-view.title')}
      </LargeFont>
      <MediumFont testID="empty-map-view-description" style={styles.description}>
        {t(locationFieldsAvailable ? 'location.description' : 'solutions.map-view.empty-view.description')}
      </MediumFont>
      {locationFieldsAvailable && isScreenMode ? (
        <Touchable onPress={() => openSheet(SolutionScreens.location)} style={styles.button}>
          <MediumFont style={{ color: solutionTextColor }}>{t('location.select-field')}</MediumFont>
        </Touchable>
      ) : null}
    </View>
  );
});
