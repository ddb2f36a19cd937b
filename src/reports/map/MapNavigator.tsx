/*
 * Registers the record list of a map and the screens of its settings in one native stack, so that
 * a single sheet can open on whichever of them the caller names. The params given to the navigator
 * are read once here and handed down to each screen as its initial params.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { MapModalScreen } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useTheme } from '@/ui/theme/useTheme';
import { MapDisplayElements } from '../settings/map/MapDisplayElements';
import { MapDisplayElementsState } from '../settings/map/MapDisplayElementsState';
import { MapLocationRadius } from '../settings/map/MapLocationRadius';
import { MapMarkerStyle } from '../settings/map/MapMarkerStyle';
import { MapSetting } from '../settings/map/MapSetting';
import { MapRecordList } from './MapRecordList';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/**
 * The order matters: the first entry is where the sheet opens if the caller names no screen.
 * MapView passes only recordIds and so lands on the record list, while MapSettingsButton asks for
 * the settings by name.
 */
const screens = [
  { name: MapModalScreen.records, component: MapRecordList },
  { name: MapModalScreen.settings, component: MapSetting },
  { name: MapModalScreen.markerStyle, component: MapMarkerStyle },
  { name: MapModalScreen.displayElements, component: MapDisplayElements },
  { name: MapModalScreen.displayElementsState, component: MapDisplayElementsState },
  { name: MapModalScreen.locationRadius, component: MapLocationRadius },
];

/** The sheet of a map: its records as a list, and its settings. */
export function MapNavigator() {
  // React Navigation does not hand the params of a navigator's own route to the screens inside it,
  // which is why they are passed on as initialParams below.
  const { plenxContext, recordIds } = useParams('mapNavigator');
  const { colorBackground } = useTheme().currentTheme.colors.materialColorPalette;
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colorBackground } }}
    >
      {screens.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} initialParams={{ plenxContext, recordIds }} />
      ))}
    </Stack.Navigator>
  );
}
