import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { isIOS } from '@/platform/device';
import { settings } from '@/platform/settings';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { getFileStackApiKey } from '@/utils/fileAddresses';
import { getPageFonts } from '../theme/useFonts';
import { useTheme } from '../theme/useTheme';
import { getTree } from './importText';
import { getKavroDocMentionMembers, getKavroDocMentionTeams, type KavroDocMention } from './kavroDocMentions';

export interface KavroDocOptions {
  /** "screen" shows a document in its full height, "modal" edits it in a sheet. */
  mode?: 'screen' | 'modal';
  value: KavroDocValue;
  editable?: boolean;
  /** Members who edit the same field at the same time see each other's changes. */
  enableCollab?: boolean;
  enableMentions?: boolean;
  applicationId?: string;
  recordId?: string;
  fieldSlug?: string;
  /** The toolbar of the page. */
  preset?: string;
  tip?: string;
  placeholder?: string;
  isDarkTheme?: boolean;
  ignoreHorizontalPadding?: boolean;
  disableHeadingExpandButton?: boolean;
  darkModeCustomBackgroundColor?: string;
  lightModeCustomBackgroundColor?: string;
}

/** The message that initialises the document page. */
export interface KavroDocInitParams extends Partial<
  Pick<
    KavroDocOptions,
    | 'applicationId'
    | 'recordId'
    | 'fieldSlug'
    | 'preset'
    | 'tip'
    | 'placeholder'
    | 'ignoreHorizontalPadding'
    | 'disableHeadingExpandButton'
    | 'darkModeCustomBackgroundColor'
    | 'lightModeCustomBackgroundColor'
  >
> {
  memberName?: string;
  webSocketURL: string;
  accessToken: string | null;
  accountSlug: string;
  initValue: KavroDocValue['data'];
  initYjsData?: string;
  env: string;
  users: KavroDocMention[];
  teams: KavroDocMention[];
  editable: boolean;
  isDarkTheme: boolean;
  isReadOnly: boolean;
  security: { policy?: string; signature?: string };
  filestackAPIKey: string;
  platform: 'ios' | 'android';
  /** CSS with the `@font-face` rules of the app's font, "Inter". */
  fonts: string;
}

/**
 * Returns a function that creates the message, because with all mentions it is too expensive for each render.
 */
export function useInitKavroDocParams(options: KavroDocOptions): () => KavroDocInitParams {
  const { memberStore, accountStore } = useStores();
  const { currentRecord, currentApplication, currentSolution } = useRecordModalData();
  const { isLightTheme } = useTheme().currentTheme;

  return () => {
    const { mode = 'screen', value, editable = false, enableCollab, enableMentions } = options;
    const { user } = memberStore;
    const { policy, signature } = user?.fileSecurity ?? {};
    return {
      ...(enableCollab && {
        applicationId: options.applicationId,
        recordId: options.recordId,
        fieldSlug: options.fieldSlug,
        memberName: `${user?.firstName ?? ''} ${user?.lastName ?? ''}`,
      }),
      webSocketURL: settings.KAVRO_DOC_WEB_SOCKET_URL,
      accessToken: AccessTokenProviderImplementation.accessToken(),
      accountSlug: accountStore.accountId,
      initValue: getTree(value) ?? {},
      initYjsData: value.yjsData,
      env: settings.ENV,
      users: enableMentions
        ? getKavroDocMentionMembers({
            currentRecord,
            currentApplication,
            solutionPermissions: currentSolution.permissions,
          })
        : [],
      teams: enableMentions
        ? getKavroDocMentionTeams({ solutionId: currentSolution.id, currentApplication, search: '' })
        : [],
      editable,
      isDarkTheme: options.isDarkTheme ?? !isLightTheme,
      isReadOnly: mode === 'screen',
      security: { policy, signature },
      filestackAPIKey: getFileStackApiKey().fileStackApiKey,
      platform: isIOS ? 'ios' : 'android',
      fonts: getPageFonts(),
      preset: editable ? options.preset : 'full',
      tip: options.tip,
      placeholder: options.placeholder,
      ignoreHorizontalPadding: options.ignoreHorizontalPadding,
      disableHeadingExpandButton: options.disableHeadingExpandButton,
      darkModeCustomBackgroundColor: options.darkModeCustomBackgroundColor,
      lightModeCustomBackgroundColor: options.lightModeCustomBackgroundColor,
    };
  };
}
