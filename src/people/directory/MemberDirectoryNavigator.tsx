/*
 * Stacks the directory and the team management screen, both laid out by Page and sharing the
 * global options. The directory is declared first and is therefore the screen the stack starts
 * with.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from '@/i18n/useTranslation';
import { MemberDirectoryScreens } from '@/navigation/routes';
import { Page } from '@/ui/navigation/Page';
import { useGlobalNavigationOptions } from '@/ui/navigation/screenOptions';
import { ManageTeams } from '../teams/ManageTeams';
import { MemberDirectory } from './MemberDirectory';

/**
 * Accepts any string as a route name, so the compiler does not notice a misspelt one; take names
 * from MemberDirectoryScreens.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** The directory, and the teams. */
export function MemberDirectoryNavigator() {
  const { t } = useTranslation();
  return (
    <Stack.Navigator screenLayout={Page} screenOptions={useGlobalNavigationOptions()}>
      <Stack.Screen
        name={MemberDirectoryScreens.memberDirectory}
        component={MemberDirectory}
        options={{ title: t('solutions.more.member-directory') }}
      />
      <Stack.Screen
        name={MemberDirectoryScreens.manageTeams}
        component={ManageTeams}
        options={{ title: t('manage-teams.title') }}
      />
    </Stack.Navigator>
  );
}
