/*
 * Hosts the report list and the create screen in a stack of their own inside one sheet. Both start
 * with the sheet's route params, which a later `navigate` can extend or override. The `goBack`
 * given to `useCloseWithTable` belongs to the outer navigator, since it is obtained outside
 * `Stack.Navigator`, so it concerns the sheet as a whole.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { SwitchReportScreens } from '@/navigation/routes';
import { useTheme } from '@/ui/theme/useTheme';
import { useCloseWithTable } from '../settings/useCloseWithView';
import { SwitchReport } from './SwitchReport';
import { SwitchReportType } from './SwitchReportType';

/**
 * The loose param type accepts objects for any screen name, so names and params go unchecked here.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The sheet with the application's reports, and the screen that adds one. */
export const SwitchReportModalNavigator = observer(function SwitchReportModalNavigator() {
  const params = useRoute().params;
  useCloseWithTable(useNavigation().goBack);
  const { colorBackground } = useTheme().currentTheme.colors.materialColorPalette;
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colorBackground } }}
    >
      <Stack.Screen name={SwitchReportScreens.main} component={SwitchReport} initialParams={params} />
      <Stack.Screen
        name={SwitchReportScreens.createReport}
        component={SwitchReportType}
        initialParams={params}
      />
    </Stack.Navigator>
  );
});
