/*
 * Lists the map features with their present state, and opens the state screen for the one that is
 * pressed. The rows come from the values of the enum, so a new feature gets a row by itself but
 * also needs a translation under its id. Nothing is changed here; the pressed row only passes on
 * its id and the context of the solution.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { displayElementsLabels, MapDisplayElements as Elements } from '@/model/reports/MapDisplayElements';
import { MapModalScreen } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { getDisplayElements } from '../../map/getMapSettings';
import { MapListItem } from './MapListItem';
import { MapSettingsScreen } from './MapSettingsScreen';

/** Lists the features of the current kind of map, and how strongly each is shown. */
export const MapDisplayElements = observer(function MapDisplayElements() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { currentReport, plenxContext } = useCurrentSolution();
  // Indexed by feature id. The state found there is turned by `displayElementsLabels` into the
  // last part of a translation key.
  const states = getDisplayElements(currentReport);
  return (
    <MapSettingsScreen title={t('solutions.map-view.map-settings.display-elements.title')}>
      {Object.values(Elements).map((elementId) => (
        <MapListItem
          key={elementId}
          title={t(`solutions.map-view.map-settings.display-elements.${elementId}`)}
          rightLabel={t(
            `solutions.map-view.map-settings.display-elements.state.${displayElementsLabels[states[elementId]]}`,
          )}
          borderPosition="bottom"
          onPress={() =>
            navigation.navigate(MapModalScreen.displayElementsState, { plenxContext, elementId })
          }
        />
      ))}
    </MapSettingsScreen>
  );
});
