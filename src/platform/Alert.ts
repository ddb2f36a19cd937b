import { Alert as NativeAlert, type AlertButton, type AlertOptions } from 'react-native';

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

export const Alert: AlertFacility = {
  alert: (title, message, buttons, options) =>
    NativeAlert.alert(title, message, buttons, { cancelable: false, ...options }),
};
