/*
 * Draws a button that floats over the upper left corner of the map and opens the sheet of the map
 * on its settings. It holds no state of its own; MapView decides whether it is there.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { MapModalScreen, ModalScreens } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { SettingIcon } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

/**
 * Absolute positioning takes the button out of the layout, so the map keeps its full size beneath
 * it. Its zIndex of 1 stays below the 2 of the Preview panel, which therefore covers the button
 * where they overlap.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  button: {
    position: 'absolute',
    top: 8,
    left: 16,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: colors.container.fieldBackground,
    boxShadow: '0 1px 4px rgba(46, 53, 56, 0.24)',
  },
  label: { color: isLightTheme ? ColorsMaterialPalette.darkBlue[700] : colors.main.light },
}));

export const MapSettingsButton = observer(function MapSettingsButton() {
  const styles = useStyles();
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // The nested screen param is what leads to the settings; without it the sheet would start on the
  // record list, the first screen of MapNavigator.
  return (
    <Touchable
      testID="map-settings-button"
      onPress={() => openSheet(ModalScreens.mapNavigator, { screen: MapModalScreen.settings })}
      style={styles.button}
    >
      <SettingIcon size={20} fill={adaptiveSolutionColor} />
      <SmallFont style={styles.label}>{t('solutions.map-view.map-settings.title')}</SmallFont>
    </Touchable>
  );
});
