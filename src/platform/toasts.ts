import { createOpenList } from './openList';

export interface Toast {
  title: string;
  body: string;
  onPress?: () => void;
}

const SHOWN_MILLISECONDS = 6000;

const openToasts = createOpenList<Toast>();

/** Short notices in a browser, where devices have native toasts; `ToastHost` renders them. */
export const toasts = {
  show(toast: Toast) {
    openToasts.open(toast);
    setTimeout(() => openToasts.close(toast), SHOWN_MILLISECONDS);
  },
  close: openToasts.close,
  useItems: openToasts.useItems,
};
