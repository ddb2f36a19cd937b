/*
 * Describes the profile's menu as data: named sections of items, each with an icon, a title key
 * and either a screen to open or an action to run. Drawing the items, translating the titles and
 * navigating are left to the caller. Deletion is the one item with an action, which comes from
 * useDeleteProfile.
 */
import type { ComponentType } from 'react';
import { GeneralScreen, UserProfileScreen } from '@/navigation/routes';
import type { IconProps } from '@/ui/icons/icons';
import {
  DeleteProfileIcon,
  LoginHistoryIcon,
  PasswordIcon,
  PersonIcon,
  PreferencesIcon,
  SessionsIcon,
  WorkspaceIcon,
} from './profileIcons';
import { useDeleteProfile } from './useDeleteProfile';

/**
 * The type does not demand a screen or an action, so a new item has to bring one of them itself.
 */
interface MenuItem {
  icon: ComponentType<IconProps>;
  /** A translation key. */
  title: string;
  /** The screen that the item opens, unless it has an action. */
  screen?:
    | 'personalTab'
    | 'AccountInformation'
    | 'Manage'
    | 'userPassword'
    | 'activeSessionsNavigator'
    | 'loginHistoryNavigator';
  onPress?: () => void;
}

/** The menu of the profile. */
export function useConfig(): { sections: { name: string; items: MenuItem[] }[] } {
  // Called here and not in the item, because a hook has to run on every render in the same order.
  // It returns the function that opens the confirmation.
  const deleteProfile = useDeleteProfile();
  const { personalTab, accountInformation, userPassword, activeSessionsNavigator, loginHistoryNavigator } =
    UserProfileScreen;
  // Makes an item that opens a screen. The name is just the last part of the key: "personal-info"
  // becomes "user-profile.items.personal-info".
  const item = (icon: MenuItem['icon'], name: string, screen: MenuItem['screen']): MenuItem => ({
    icon,
    title: `user-profile.items.${name}`,
    screen,
  });
  // The sections are new objects on each render, so they should not serve as dependencies of an
  // effect.
  return {
    sections: [
      {
        name: 'profile',
        items: [
          item(PersonIcon, 'personal-info', personalTab),
          item(WorkspaceIcon, 'account-info', accountInformation),
          item(PreferencesIcon, 'general-pref', GeneralScreen.manage),
          item(PasswordIcon, 'change-password', userPassword),
          item(SessionsIcon, 'active-sessions', activeSessionsNavigator),
        ],
      },
      { name: 'history', items: [item(LoginHistoryIcon, 'login-history', loginHistoryNavigator)] },
      {
        name: 'deletion',
        items: [
          {
            icon: DeleteProfileIcon,
            title: 'user-profile.items.delete-user-profile',
            onPress: deleteProfile,
          },
        ],
      },
    ],
  };
}
