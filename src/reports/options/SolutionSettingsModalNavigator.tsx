import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { ReportOptionsScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useTheme } from '@/ui/theme/useTheme';
import { useCloseWithView } from '../settings/useCloseWithView';
import { PrimaryTabs } from './PrimaryTabs';
import { ReportType } from './ReportType';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The sheet with the options of the current report. */
export const SolutionSettingsModalNavigator = observer(function SolutionSettingsModalNavigator() {
  const { plenxContext } = useParams('reportMenu');
  useCloseWithView(useNavigation().goBack);
  const { colorBackground } = useTheme().currentTheme.colors.materialColorPalette;
  const params = { plenxContext };
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colorBackground } }}
    >
      <Stack.Screen
        name={ReportOptionsScreens.reportOptions}
        component={PrimaryTabs}
        initialParams={params}
      />
      <Stack.Screen name={ReportOptionsScreens.reportType} component={ReportType} initialParams={params} />
    </Stack.Navigator>
  );
});
