/*
 * Offers the states of the one map feature named by the route, and stores the pressed state in the
 * report before leading back. The selected row is worked out from the report and not from local
 * state, so the report store remains the single source of what is shown.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import {
  DisplayElementState,
  displayElementsLabels,
  MapDisplayElements,
} from '@/model/reports/MapDisplayElements';
import { useParams } from '@/navigation/useParams';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { getDisplayElements, getMapSettings } from '../../map/getMapSettings';
import { MapSettingsScreen } from './MapSettingsScreen';

const { on, simplified, off } = DisplayElementState;

/** Selects how strongly a feature of the current kind of map is shown. */
export const MapDisplayElementsState = observer(function MapDisplayElementsState() {
  const { t } = useTranslation();
  const { goBack } = useStackNavigation();
  const { elementId } = useParams('displayElementsState');
  const { reportStore } = useStores();
  const { adaptiveSolutionColor, currentReport, reportId } = useCurrentSolution();
  // Water has no simplified state, so its list has two rows where other features have three.
  const states = elementId === MapDisplayElements.water ? [on, off] : [on, simplified, off];
  // States are stored per map type. The type is read from the report at the moment of the press,
  // so the change goes to the kind of map that is then current.
  const choose = (state: DisplayElementState) => {
    const { mapTypeId } = getMapSettings(currentReport);
    reportStore.updateDisplayElementState(reportId, mapTypeId, elementId, state);
    goBack();
  };
  return (
    <MapSettingsScreen title={t(`solutions.map-view.map-settings.display-elements.${elementId}`)}>
      {states.map((state) => (
        <ChoiceRow
          key={state}
          title={t(`solutions.map-view.map-settings.display-elements.state.${displayElementsLabels[state]}`)}
          isSelected={getDisplayElements(currentReport)[elementId] === state}
          color={adaptiveSolutionColor}
          onPress={() => choose(state)}
        />
      ))}
    </MapSettingsScreen>
  );
});
