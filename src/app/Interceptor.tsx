import { reaction } from 'mobx';
import { useEffect, useLayoutEffect, type ReactNode } from 'react';
import { installRenewalStep } from '@/api/renewalStep';
import { installPasswordStep, installResponseStep } from '@/api/responseStep';
import { isOfSession } from '@/auth/services/createLoginClient';
import { LoginServiceImplementation } from '@/auth/services/LoginServiceImplementation';
import { passwordApi } from '@/auth/services/passwordApi';
import { registrationApi } from '@/auth/services/registrationApi';
import { renewSession } from '@/auth/services/renewSession';
import { i18n } from '@/i18n/i18n';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { keepPlace } from '@/navigation/resumeWork';
import { GeneralScreen } from '@/navigation/routes';
import { provideSignOut, signOut } from '@/navigation/signOut';
import { FeatureFlag } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { getStores } from '@/stores/getStores';
import { withBusy } from '@/stores/withBusy';
import { tell } from '@/ui/feedback/tell';

provideSignOut(async () => {
  // Unmount the screens first, so that they do not render cleared data. The loading overlay blocks signing in
  // again until everything is cleared.
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: GeneralScreen.auth }] });
  await withBusy(LoginServiceImplementation.logout);
});

function askToSignInAgain(): void {
  // Further requests of the screens below fail in the same way: show only one alert.
  if (navigationRef.getCurrentRoute()?.name === GeneralScreen.auth) return;
  keepPlace();
  navigate(GeneralScreen.auth);
  tell(i18n.t('auth.session-expired-title'), i18n.t('auth.session-expired-text'));
}

/** Handles failed requests while the app is mounted: shows their alerts and redirects to other screens. */
export function Interceptor({ children }: { children: ReactNode }) {
  const isRetrying = useFeatureFlag<boolean>(FeatureFlag.RunRetry, false);

  // Layout effects, because they must run before the effects of the screens below, which send the first
  // requests.
  useLayoutEffect(() => {
    const removals = [
      installRenewalStep(renewSession),
      installRenewalStep(renewSession, passwordApi, isOfSession),
      installRenewalStep(renewSession, registrationApi, isOfSession),
    ];
    return () => removals.forEach((remove) => remove());
  }, []);
  useLayoutEffect(
    () =>
      installResponseStep({
        isRetrying,
        goToSignIn: askToSignInAgain,
        goToWorkspaceList() {
          keepPlace();
          // Its other requests are refused too, which would show the same alert again.
          getStores().appStore.abortController?.abort();
          navigate(GeneralScreen.accountList);
        },
        signOut: () => void signOut(),
        onReconnect: (listener) => reaction(() => getStores().userPreferencesStore.reUDID, listener),
      }),
    [isRetrying],
  );

  useEffect(() => installPasswordStep(passwordApi, isOfSession, askToSignInAgain), []);

  return children;
}
