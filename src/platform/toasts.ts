import { createOpenList } from './openList';

export interface Toast {
  title: string;
  body: string;
  onPress?: () => void;
}

const SHOWN_MILLISECONDS = 6000;

const openToasts = createOpenList<Toast>();

/** Short notices of the browser page, where a device shows its own; `ToastHost` draws them. */
export const toasts = {
  show(toast: Toast) {
    openToasts.open(toast);
    setTimeout(() => openToasts.close(toast), SHOWN_MILLISECONDS);
  },
  close: openToasts.close,
  useItems: openToasts.useItems,
};
