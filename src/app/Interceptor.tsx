import { useEffect, useLayoutEffect, type ReactNode } from 'react';
import { installPasswordStep, installResponseStep } from '@/api/responseStep';
import { LoginServiceImplementation } from '@/auth/LoginServiceImplementation';
import { passwordApi } from '@/auth/passwordApi';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { FeatureFlat } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';

function signOut(): void {
  void LoginServiceImplementation.logout();
  if (navigationRef.isReady()) navigationRef.reset({ index: 0, routes: [{ name: GeneralScreen.auth }] });
}

/** Gives failed requests their alerts and ways out, for as long as the app is shown. */
export function Interceptor({ children }: { children: ReactNode }) {
  const isRetrying = useFeatureFlag<boolean>(FeatureFlat.RunRetry, false);

  // Before the effects of the screens below, which send the first requests.
  useLayoutEffect(
    () =>
      installResponseStep({
        isRetrying,
        goToSignIn: () => navigate(GeneralScreen.auth),
        goToWorkspaceList: () => navigate(GeneralScreen.accountList),
        signOut,
      }),
    [isRetrying],
  );

  useEffect(() => installPasswordStep(passwordApi), []);

  return children;
}
