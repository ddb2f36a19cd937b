import type { AlertButton, AlertFacility, AlertOptions } from './Alert';
import { createOpenList } from './openList';

export type { AlertButton, AlertFacility, AlertOptions };

export interface OpenAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** The alerts that `AlertHost` draws, the topmost last. */
export const openAlerts = createOpenList<OpenAlert>();

/** The toolkit's own does nothing in a browser, and every failure would pass in silence. */
export const Alert: AlertFacility = {
  alert(title, message, buttons, options = {}) {
    openAlerts.open({ title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }], options });
  },
};
