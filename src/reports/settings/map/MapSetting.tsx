/*
 * Opens the map settings: the map type is chosen in place, while marker style, display elements
 * and location radius are rows that lead to screens of their own. Those screens receive the
 * context of the solution through the navigation parameters and write to the same report, so the
 * radius label here follows what is changed there.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { MapModalScreen } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { getMapSettings } from '../../map/getMapSettings';
import { MapListItem } from './MapListItem';
import { MapSettingsScreen } from './MapSettingsScreen';
import { MapType } from './MapType';
import { useSaveMapSettings } from './useSaveMapSettings';

/** The settings of a map. They apply at once, and are saved when this screen is closed. */
export const MapSetting = observer(function MapSetting() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { currentReport, plenxContext } = useCurrentSolution();
  // Called on this first screen and not on the screens it opens, so that one save covers the
  // changes made in all of them.
  useSaveMapSettings();
  // Only the switch of the radius is summed up in the row, as on or off; its distance and unit
  // appear on their own screen.
  const { enabled } = getMapSettings(currentReport).locationRadius;
  return (
    <MapSettingsScreen isFirst title={t('solutions.map-view.map-settings.title')}>
      <MapType />
      <MapListItem
        title={t('solutions.map-view.map-settings.marker-style.title')}
        onPress={() => navigation.navigate(MapModalScreen.markerStyle, { plenxContext })}
      />
      <MapListItem
        title={t('solutions.map-view.map-settings.display-elements.title')}
        onPress={() => navigation.navigate(MapModalScreen.displayElements, { plenxContext })}
      />
      <MapListItem
        title={t('solutions.map-view.map-settings.location-radius.title')}
        rightLabel={t(`solutions.map-view.map-settings.display-elements.state.${enabled ? 'on' : 'off'}`)}
        onPress={() => navigation.navigate(MapModalScreen.locationRadius, { plenxContext })}
      />
    </MapSettingsScreen>
  );
});
