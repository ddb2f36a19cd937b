import { isAxiosError } from 'axios';
import { useTranslation } from '@/i18n/useTranslation';
import { tell } from '@/ui/feedback/tell';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { Auth0Error } from './Auth0Error';
import { useTellSignInFailure } from './useTellSignInFailure';

/** The code of the browser module for a pop-up window that did not open. */
const WINDOW_BLOCKED = 'ERR_WEB_BROWSER_BLOCKED';

function hasNoWorkspace(error: unknown): boolean {
  if (isAxiosError(error)) return error.response?.data?.msg === 'User is not authenticated';
  return error instanceof Error && error.message === Auth0Error.no_associated_workspace;
}

/** Shows an alert when signing in with a provider or by single sign-on has failed: no password is involved there. */
export function useTellProviderFailure() {
  const { t } = useTranslation();
  const { showAlert } = useShowAlert();
  const tellSignInFailure = useTellSignInFailure(() => showAlert());
  const alert = (title: string, text: string) => tell(title, text, { cancelable: true });

  return (error: unknown) => {
    if (hasNoWorkspace(error)) alert(t('auth.error-associated-title'), t('auth.error-associated-text'));
    else if (error instanceof Error && 'code' in error && error.code === WINDOW_BLOCKED) {
      alert(t('auth.error-window-title'), t('auth.error-window-text'));
    } else tellSignInFailure(error);
  };
}
