import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Illustration } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont, MediumFont } from '@/ui/theme/typography';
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
}));

/** Shown while a report has no field with locations. */
export const EmptyMap = observer(function EmptyMap() {
  const styles = useStyles();
  const { t } = useTranslation();
  useHideApplications(false);
  return (
    <View testID="empty-map-view-container" style={styles.view}>
      <Illustration sign="search" />
      <LargeFont testID="empty-map-view-title" style={styles.title}>
        {t('solutions.map-view.empty-view.title')}
      </LargeFont>
      <MediumFont testID="empty-map-view-description" style={styles.description}>
        {t('solutions.map-view.empty-view.description')}
      </MediumFont>
    </View>
  );
});
