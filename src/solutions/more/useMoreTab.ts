import { redirectTo } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen, MemberDirectoryScreens, MoreOptionsScreens } from '@/navigation/routes';
import { signOut } from '@/navigation/signOut';
import { Alert } from '@/platform/Alert';
import { appVersion } from '@/platform/device';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { openStorePage } from '@/platform/openStorePage';
import type { MoreEntryName } from './moreIcons';
import { useContactUs } from './useContactUs';

export interface MoreEntry {
  /** The last segment of the title's translation key. */
  locale: MoreEntryName;
  onPress: () => void;
  hasDivider?: boolean;
  rightLabel?: string;
  titleColor?: string;
}

const schemeLabels: Record<string, string | undefined> = {
  [ColorThemeNames.light]: 'solutions.more.dark-mode.light-mode-title',
  [ColorThemeNames.dark]: 'solutions.more.dark-mode.dark-mode-title',
};

/** The entries of the tab, for administrators and for all others. */
export function useMoreTab(showInvitation: (isVisible: boolean) => void, colorSchemeName: string) {
  const { t } = useTranslation();
  const { handleContactUsPress } = useContactUs();

  const openMore = (screen: string) => navigate(GeneralScreen.MoreNavigation, { screen, params: { screen } });

  const invite: MoreEntry = {
    locale: 'invite-member',
    onPress: () => {
      // Reset the state first: if the sheet was closed without a callback, it is still `true`, and setting it
      // again would do nothing.
      showInvitation(false);
      requestAnimationFrame(() => showInvitation(true));
    },
  };

  const askToSignOut = () =>
    Alert.alert(
      t('solutions.more.logout-dialog-title'),
      t('solutions.more.logout-dialog-message'),
      [
        { text: t('solutions.more.logout-dialog-cancel-btn'), style: 'cancel' },
        {
          text: t('solutions.more.logout-dialog-logout-btn'),
          style: 'destructive',
          onPress: () => void signOut(),
        },
      ],
      { cancelable: true },
    );

  const directory: MoreEntry = {
    locale: 'member-directory',
    onPress: () => openMore(MemberDirectoryScreens.memberDirectory),
  };
  const rest: MoreEntry[] = [
    {
      locale: 'dark-mode.toolbar-title',
      rightLabel: schemeLabels[colorSchemeName] ?? 'solutions.more.dark-mode.device-settings',
      hasDivider: true,
      onPress: () => openMore(MoreOptionsScreens.darkMode),
    },
    { locale: 'contact-us', onPress: handleContactUsPress },
    {
      locale: 'rate-our-app',
      hasDivider: true,
      onPress: () => void openStorePage().catch(ErrorReportingService.captureException),
    },
    { locale: 'privacy-policy', onPress: () => void redirectTo('privacy') },
    { locale: 'terms-of-use', onPress: () => void redirectTo('terms') },
    {
      locale: 'app-version',
      rightLabel: appVersion,
      hasDivider: true,
      onPress: () => void redirectTo('store'),
    },
    { locale: 'logout', titleColor: ColorsMaterialPalette.red[400], onPress: askToSignOut },
  ];

  return { admin: [directory, invite, ...rest], user: [directory, ...rest] };
}
