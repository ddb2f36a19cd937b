import { Alert as NativeAlert, type AlertButton, type AlertOptions, AppState, Platform } from 'react-native';

export type { AlertButton, AlertOptions };

export interface AlertFacility {
  /**
   * The alert can be dismissed without an answer only when `cancelable`.
   * Browsers return a function that closes the alert; devices cannot.
   */
  alert(
    title: string,
    message: string | undefined,
    buttons: AlertButton[],
    options?: AlertOptions,
  ): (() => void) | void;
}

let lastShown = 0;
/** Alerts that Android has closed without an answer, because it shows only the newest one. */
const covered: (() => void)[] = [];

/** Shows the alert again that this one has covered, once this one is answered. */
function showAbove(
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  options: AlertOptions,
) {
  const number = ++lastShown;
  const finish = (answer?: () => void) => {
    const last = lastShown;
    answer?.();
    // The answer may have led to the next alert.
    if (last === lastShown) covered.pop()?.();
  };
  const answered = buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress: () => finish(onPress as (() => void) | undefined),
  }));
  NativeAlert.alert(title, message, answered, {
    ...options,
    onDismiss() {
      if (number === lastShown) finish(options.onDismiss);
      else covered.push(() => showAbove(title, message, buttons, options));
    },
  });
}

/** Of the alerts that come while the app is in the background, Android would show only the last one. */
function showInFront(...alert: Parameters<typeof showAbove>) {
  if (AppState.currentState === 'active') {
    showAbove(...alert);
    return;
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    showAbove(...alert);
  });
}

export const Alert: AlertFacility = {
  alert(title, message, buttons, options) {
    const show = Platform.OS === 'android' ? showInFront : NativeAlert.alert;
    show(title, message, buttons, { cancelable: false, ...options });
  },
};
