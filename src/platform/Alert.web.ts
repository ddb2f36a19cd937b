import type { AlertButton, AlertFacility, AlertOptions } from './Alert';
import { createOpenList } from './openList';

export type { AlertButton, AlertFacility, AlertOptions };

export interface OpenAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** The open alerts, which `AlertHost` renders, the topmost last. */
export const openAlerts = createOpenList<OpenAlert>();

/** React Native's own `Alert` does nothing in a browser, so every failure would be silent. */
export const Alert: AlertFacility = {
  alert(title, message, buttons, options = {}) {
    const alert = { title, message, buttons, options };
    openAlerts.open(alert);
    return () => openAlerts.close(alert);
  },
};
