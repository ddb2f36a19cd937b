import { useEffect, useLayoutEffect, type ReactNode } from 'react';
import { installPasswordStep, installResponseStep } from '@/api/responseStep';
import { LoginServiceImplementation } from '@/auth/services/LoginServiceImplementation';
import { passwordApi } from '@/auth/services/passwordApi';
import { i18n } from '@/i18n/i18n';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { provideSignOut, signOut } from '@/navigation/signOut';
import { Alert } from '@/platform/Alert';
import { FeatureFlag } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { withBusy } from '@/stores/withBusy';

provideSignOut(async () => {
  // The screens go first: they must not draw what is being forgotten. Until it is, nobody can sign in again.
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: GeneralScreen.auth }] });
  await withBusy(LoginServiceImplementation.logout);
});

function askToSignInAgain(): void {
  // What the screens below still ask for fails in the same way.
  if (navigationRef.getCurrentRoute()?.name === GeneralScreen.auth) return;
  navigate(GeneralScreen.auth);
  Alert.alert(i18n.t('auth.session-expired-title'), i18n.t('auth.session-expired-text'), [
    { text: i18n.t('common.ok') },
  ]);
}

/** Gives failed requests their alerts and ways out, for as long as the app is shown. */
export function Interceptor({ children }: { children: ReactNode }) {
  const isRetrying = useFeatureFlag<boolean>(FeatureFlag.RunRetry, false);

  // Before the effects of the screens below, which send the first requests.
  useLayoutEffect(
    () =>
      installResponseStep({
        isRetrying,
        goToSignIn: askToSignInAgain,
        goToWorkspaceList: () => navigate(GeneralScreen.accountList),
        signOut: () => void signOut(),
      }),
    [isRetrying],
  );

  useEffect(() => installPasswordStep(passwordApi), []);

  return children;
}
