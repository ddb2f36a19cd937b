/*
 * Runs an invisible hCaptcha within the page and reports its outcome as text. All mounts share one
 * load of the script through `library`; when it is ready, the effect renders the widget into the
 * container and executes it. Unmounting or a new `siteKey` removes the widget.
 */
import { useEffect, useRef } from 'react';
import type { CaptchaWidgetProps } from './CaptchaWidget.types';

interface CaptchaLibrary {
  render(container: HTMLElement, options: Record<string, unknown>): string;
  execute(widget: string): void;
  remove(widget: string): void;
}

const ADDRESS = 'https://js.hcaptcha.com/1/api.js?render=explicit';

let library: Promise<CaptchaLibrary> | undefined;

function loadLibrary(): Promise<CaptchaLibrary> {
  library ??= new Promise<CaptchaLibrary>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = ADDRESS;
    script.onload = () => resolve((globalThis as unknown as { hcaptcha: CaptchaLibrary }).hcaptcha);
    script.onerror = () => reject(new Error('The captcha cannot be loaded'));
    document.head.append(script);
  }).catch((error) => {
    library = undefined; // Retry at the next mount.
    // Thrown again so that the mounts already waiting report "error".
    throw error;
  });
  return library;
}

/** Runs the captcha while mounted. It is invisible to most members; some get a challenge. */
export function CaptchaWidget({ siteKey, onMessage }: CaptchaWidgetProps) {
  const container = useRef<HTMLDivElement>(null);
  // Holds the newest `onMessage`, so that a new function from the parent reaches the running
  // widget without restarting the captcha.
  const say = useRef(onMessage);
  useEffect(() => {
    say.current = onMessage;
  });

  useEffect(() => {
    let isGone = false;
    let remove = () => {};
    const tell = (text: string) => () => say.current(text);
    loadLibrary().then(
      (captcha) => {
        // The script may arrive after the cleanup has run. A widget rendered then would never be
        // removed, because `remove` was still empty at that time.
        if (isGone || !container.current) return;
        const widget = captcha.render(container.current, {
          sitekey: siteKey,
          size: 'invisible',
          callback: (token: string) => say.current(token),
          'open-callback': tell('open'),
          'close-callback': tell('cancel'),
          'expired-callback': tell('expired'),
          'chalexpired-callback': tell('expired'),
          'error-callback': tell('error'),
        });
        remove = () => captcha.remove(widget);
        captcha.execute(widget);
      },
      () => {
        if (!isGone) say.current('error');
      },
    );
    return () => {
      isGone = true;
      remove();
    };
  }, [siteKey]);

  return <div ref={container} />;
}
