import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { withBusy } from '@/stores/withBusy';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { PageTitle } from '../forms/PageTitle';
import type { SSOConfig } from '../services/RegistrationService';
import { useTellProviderFailure } from '../sign-in/useTellProviderFailure';
import { SearchableWorkspaces } from '../workspaces/SearchableWorkspaces';
import { loginWithWorkspace } from './loginWithWorkspace';

/** For members whose e-mail address belongs to several workspaces with single sign-on. */
export function WorkspaceList() {
  const { t } = useTranslation();
  const styles = useStyles();
  const tellFailure = useTellProviderFailure();
  const { workspaces } = useParams('ssoWorkspaces');

  const select = (workspace: SSOConfig) =>
    withBusy(async () => {
      try {
        await loginWithWorkspace(workspace);
      } catch (error) {
        tellFailure(error);
      }
    });

  return (
    <View style={styles.page}>
      <PageTitle title={t('auth.sso-login.workspaces-title')}>
        {t('auth.sso-login.workspaces-desc')}
      </PageTitle>
      <SearchableWorkspaces
        items={workspaces}
        keyOf={({ organizationId }) => organizationId}
        onSelect={select}
      />
    </View>
  );
}

const useStyles = makeStyles(({ colors, isTablet }) => ({
  page: {
    ...centredContent,
    flex: 1,
    paddingHorizontal: isTablet ? 112 : 16,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
}));
