import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useContext } from 'react';
import { useFormState } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { getCreateFieldTabOptions } from '@/ui/navigation/getCreateFieldTabOptions';
import { usePagedTabs } from '@/ui/navigation/usePagedTabs';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEmpty } from '@/utils/isEmpty';
import { fieldDefaults } from '../defaults/fieldDefaults';
import type { FieldFormValues } from '../generateField';
import { useFieldHook } from '../useFieldHook';
import { FieldSettings } from './FieldSettings';
import { HelpTextTab } from './HelpTextTab';

const Tabs = createMaterialTopTabNavigator<Record<string, undefined>>();

/** The pages of the sheet. Their components read the sheet's own route, not that of their tab. */
export const TabsCreateField = observer(function TabsCreateField() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: primaryColor, theme } = useAdaptiveSolutionColor();
  const { fieldType, openedField } = useFieldHook();
  const route = useContext(NavigationRouteContext);
  const navigation = useContext(NavigationContext);
  const Defaults = fieldDefaults[fieldType.name];

  // "Save" is disabled while there is an error, which may be on another page than the one shown.
  const { label: _, default_value: defaultError, ...settingErrors } = useFormState<FieldFormValues>().errors;
  const options = getCreateFieldTabOptions({ theme, primaryColor });
  const pagedTabs = usePagedTabs(true, {
    ...options,
    sceneStyle: {
      paddingHorizontal: 16,
      backgroundColor: theme.colors.materialColorPalette.colorBackground,
    },
  });
  // The titles share the bar. Where they do not fit, as in German on small phones, it scrolls.
  const scrolledTitles = {
    tabBarScrollEnabled: true,
    tabBarItemStyle: { width: 'auto', minWidth: pagedTabs.initialLayout.width / (Defaults ? 3 : 2) },
  } as const;
  const inRed = { tabBarLabelStyle: [options.tabBarLabelStyle, { color: theme.accents.error }] };

  // With another type, the sheet stays on its page. What the others show is saved all the same, once it is checked.
  const hasTakenDefault =
    openedField?.name !== fieldType.name && fieldType.params?.default_value !== undefined;

  const tab = (title: string, Page: ComponentType, hasError = false, lazy = true) => (
    <Tabs.Screen
      key={title}
      name={title}
      options={{ title: titleCase(t(title)), lazy, ...(hasError && inRed) }}
    >
      {() => (
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={route}>
            <Page />
          </NavigationRouteContext>
        </NavigationContext>
      )}
    </Tabs.Screen>
  );
  return (
    <Tabs.Navigator {...pagedTabs} screenOptions={{ ...pagedTabs.screenOptions, ...scrolledTitles }}>
      {tab('field-types.creator.settings', FieldSettings, !isEmpty(settingErrors), false)}
      {Defaults
        ? tab('field-types.creator.defaults', Defaults, defaultError !== undefined, !hasTakenDefault)
        : null}
      {tab('field-types.creator.help-text', HelpTextTab)}
    </Tabs.Navigator>
  );
});
